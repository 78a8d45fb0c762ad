/*
 * Runs the race popup: it puts the racers in lanes, moves them by score towards a goal and has
 * CheckCompletions settle the outcome. ShowStandings sets LocalUser and EventPlayers, and
 * FetchPlayers and ShowPlaces then pair Rows with EventPlayers by index, so both must keep the
 * same order. SetupView brings the view back to its state before the finish, which InviteAgain
 * relies on after a race has been settled.
 */
namespace Wendlow;

/// The popup of a race. Whenever its standings have come it looks whether the race is over for the player.
public sealed partial class TrailmoorRaceViewController : GameEventPopupBaseViewController<TrailmoorRaceView, RaceGameEvent, WendlowEventUserData>
{
    /// Seconds between the starts of two vehicles.
    const float Stagger = 0.025f;

    long _raceScoreGoal;

    public ItemVisualsHandle? RewardVisualsHandle { get; set; }
    public List<BundleItem> Rewards => FeatureContent?.Rewards ?? [];

    /// <summary>
    /// Built anew at each read. The cast holds because the view gives its base a factory for this
    /// kind of row.
    /// </summary>
    List<TrailmoorRacePlayerItemView> Rows => [.. View.PlayerItemViewPool.GetItemViews().Cast<TrailmoorRacePlayerItemView>()];

    public override void Init(IFeatureContent? featureContent, GameEvent? gameEvent)
    {
        base.Init(featureContent, gameEvent);
        _raceScoreGoal = FeatureContent?.RaceScoreGoal ?? 0;
        // Below zero means no place, since 0 is already the first.
        _localUserRaceIndexPlacement = -1;
    }

    public async Task TestAddScore(int amount)
    {
        await AddTestScore(amount);
        await CheckCompletions();
    }

    protected override void SetupView()
    {
        base.SetupView();
        View.TitleText.SetText(Terms.Get(View.LocalizedString));
        View.DescriptionParamsManager.SetParameter("param", $"{_raceScoreGoal}");
        // A slide still running would overwrite the offset, so it is stopped first. The gifts
        // below need the same, as a claim shrinks the one that was won to 0.
        View.TopBarRectTransform.StopMoves();
        View.TopBarRectTransform.Offset = Vector2.Zero;
        foreach (var gift in View.GiftItemViews)
        {
            gift.StopMoves();
            gift.Scale = Vector2.One;
        }
        View.ShowRules(Feature != null);
        View.PodiumPlacementText.Active = false;
        View.LossPlacementText.Active = false;
        // Stays off until FetchPlayers has gone through the lanes.
        View.Standings.Enabled = false;
    }

    protected override Task OnLoadedPopupCallbacks() => GameEvent?.IsJoined() == true ? CheckCompletions() : Task.CompletedTask;

    protected override Task AddActions(ForceableFlowActions actions)
    {
        actions.AddDevButton("Add Score 1", () => TestAddScore(1));
        actions.AddDevButton($"Add Score {_raceScoreGoal}", () => TestAddScore((int)_raceScoreGoal));
        actions.AddDevButton("Leave Event", async () =>
        {
            await (GameEvent?.Leave() ?? Task.CompletedTask);
            UpdatePopupState();
        });
        return base.AddActions(actions);
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        var animate = Loaded;
        if (!await base.FetchPlayers(showLoading) || EventPlayers is not { } racers)
            return false;
        // Who has just joined sees the start.
        View.JoinLoadingIcon.SetLoading(false);
        UpdatePopupState();
        foreach (var (row, racer) in Rows.Zip(racers))
        {
            // Waits before each row, so five lanes start within 5 × 0.025 = 0.125 seconds.
            await Game.Seconds(Stagger, Token);
            row.SetScoreProgress(racer.Score, _raceScoreGoal, animate);
        }
        View.Standings.Enabled = true;
        return true;
    }

    /// Her own lane is the first, and no lane has a place before its racer has finished.
    protected override void ShowStandings(List<WendlowEventUserData> players, string? localId)
    {
        LocalUser = players.Find(racer => racer.PlayerId == localId);
        // False sorts before true and OrderBy is stable: A, B, her, C becomes her, A, B, C. If she
        // is not found, the order stays as it came.
        EventPlayers = [.. players.OrderBy(racer => racer != LocalUser)];
        View.PlayerItemViewPool.SetForEach(EventPlayers, (racer, row) => row.Init(racer, 0, racer == LocalUser));
        // The lanes may hold the vehicles of an earlier race.
        if (!Loaded)
            foreach (var row in Rows)
                row.SetScoreProgress(0, _raceScoreGoal, animate: false);
    }
}
