/*
 * Settles a finished season in two steps. FetchPlayers reads her place, her score and the number
 * of players from the final standings and hands the rewards to the view. Collect then works out
 * the new rank from these fields, stores it, pays the rewards and opens the second page, where the
 * ladder moves from the old rank to the new. SetupView puts the view back to its waiting state, in
 * which Collect pays nothing and only closes.
 */
namespace Wendlow;

/// Ends a season: pays her place, and moves her to the rank that it has earned.
public sealed class TrailmoorLeagueCollectViewController
    : GameEventPopupBaseViewController<TrailmoorLeagueCollectView, GameEventTrailmoorLeague, WendlowEventUserData>
{
    const string Reason = "Trailmoor league rewards";
    const float PauseBeforeTheClimb = 0.5f;

    /// <summary>
    /// The place counts from 1, and 0 means that she was not found in the standings.
    /// </summary>
    int _localPlayerPlacement, _localPlayerScore, _playerCount;

    public GameEventTrailmoorLeague League { get; set; } = null!;

    public void RefreshRankLayout()
    {
        if (View is not { } view)
            return;
        foreach (var ladder in new[] { view.RankStatePanelRankLayout, view.CollectPanelRankLayout })
        {
            ladder.BuildLayout(League.RankDefinitions);
            ladder.SetData(WendlowUserDataManager.TrailmoorLeagueLevel, moveToRank: false);
        }
    }

    public void SetTopPlayerRewards() => View.Table.SetRewards();

    public int CalculateTargetLeagueLevel(int currentLevel)
    {
        // Without feature content the rank stays. A fall from level 0 ends at 0 again.
        var target = Math.Max(0, currentLevel + (FeatureContent?.RankChange(_localPlayerPlacement, _playerCount) ?? 0));
        // With ten ranks the highest level is 9, so a rise from there stays at 9. With no ranks
        // the upper limit would be -1, hence the check.
        return League.RankDefinitions.Count > 0 ? Math.Min(target, League.RankDefinitions.Count - 1) : target;
    }

    public string ResolveRankName(int level) => League.RankDefinitions.ElementAtOrDefault(level)?.Name is { } name ? Terms.Get(name) : "";

    /// Without final standings there is nothing to go by: the screen closes, and the season comes again later.
    public async Task Collect(CancellationToken token)
    {
        if (View is not { } view)
            return;
        // An empty list gets through, since a season without a gift can still change her rank;
        // only null stops here.
        if (!HasAnswer || view.CachedRewards is not { } rewards)
        {
            Close();
            return;
        }

        view.HideRankChangeStatus();
        // Read before the new level is stored, because the message and the climb both need the old
        // one.
        var current = WendlowUserDataManager.TrailmoorLeagueLevel;
        var target = CalculateTargetLeagueLevel(current);
        if (FeatureContent != null)
        {
            WendlowUserDataManager.TrailmoorLeagueLevel = target;
            WendlowUserDataManager.TrailmoorLeagueSeasons++;
            // A lower score leaves the best one as it is.
            WendlowUserDataManager.TrailmoorLeagueBestScore = _localPlayerScore;
        }
        // The second page waits until the payment is done.
        await PayResult(rewards, Reason, Task.CompletedTask, token);

        view.ShowPage(second: true);
        // Puts the ladder on the old rank, so that the climb has its starting point in view.
        view.RankStatePanelRankLayout.SetData(current, moveToRank: true);
        view.SetRankChangeStatus(target - current, ResolveRankName(target));
        // Not awaited, so that Collect ends while the ladder is still moving.
        Climb(view.RankStatePanelRankLayout, current, target, token).Forget();
    }

    /// She need not watch it to the end.
    static async Task Climb(TrailmoorLeagueRankLayout ladder, int current, int target, CancellationToken token)
    {
        await Game.NextFrame(token);
        await Flow.SkippableDelay(PauseBeforeTheClimb, token);
        await ladder.AnimateRankChange(current, target, token);
    }

    protected override async Task AddActions(ForceableFlowActions actions)
    {
        await base.AddActions(actions);
        if (View is not { } view)
            return;
        foreach (var button in view.ContinueButtons)
            actions.Add(new FlowAction(button.OnClickAsync, () => Collect(Token)));
        actions.Add(new FlowAction(view.RankContinueButton.OnClickAsync, Close));
        // Escape must not throw a season away.
        if (view.CollectPanel.Active)
            actions.OnBack(() => Collect(Token));
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        // On failure the view gets no rewards from here, and the fields keep their values.
        if (!await base.FetchPlayers(showLoading) || EventPlayers is not { } standings)
            return false;
        SetTopPlayerRewards();
        _playerCount = standings.Count;
        // FindIndex gives -1 for a missing player, which becomes place 0; the first entry becomes
        // place 1.
        _localPlayerPlacement = standings.FindIndex(entry => entry.PlayerId == OlvixApi.PlayerID) + 1;
        // Place 3 reads the row at index 2. Place 0 asks for index -1 and gets null, which leads
        // to score 0 and an empty list of rewards below.
        var row = View.PlayerItemViewPool.GetItemViews().ElementAtOrDefault(_localPlayerPlacement - 1) as GameEventPlayerItemView;
        _localPlayerScore = (int)(row?.Player?.Score ?? 0);
        View.RankParams.SetParameter("param", Terms.Format("League/Place", _localPlayerPlacement));
        // Needs the rows to be in the pool already, as their number decides where the lines go.
        View.Table.PlaceMarkers(League.Promotions, League.Relegations);
        View.ShowRewards(row?.RewardItems() ?? []);
        return true;
    }

    protected override void SetupView()
    {
        base.SetupView();
        RefreshRankLayout();
        View.HideRankChangeStatus();
        View.ShowPage(second: false);
        // Forgets the result of an earlier opening and brings the cross back, until FetchPlayers
        // delivers a new one.
        View.ShowRewards(null);
        if (!Loaded)
            View.Table.RemoveMarkers();
    }
}
