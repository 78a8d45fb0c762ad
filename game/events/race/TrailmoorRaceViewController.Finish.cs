namespace Wendlow;

/// The end of a race: the podium and its prize, or the news that the others were faster.
partial class TrailmoorRaceViewController
{
    const string Reason = "Trailmoor Race";

    int _localUserRaceIndexPlacement = -1;

    /// By the standings that this popup has fetched last.
    public bool RaceIsFinished() => FeatureContent?.IsPodiumFull(EventPlayers) == true;

    /// She may leave until the outcome is shown; the race is then settled at the next opening.
    public async Task CheckCompletions()
    {
        await WaitOrLeave(ShowPlaces());
        if (!HasAnswer || GameEvent is not { } race || _localUserRaceIndexPlacement < 0 && !RaceIsFinished())
            return;
        using var hold = Flow.HoldBackKey();
        if (_localUserRaceIndexPlacement < 0)
            await ShowLossPlacement();
        else if (race.IsClaimed())
            // The game was closed before it could say so.
            InviteAgain();
        else if (!await TryClaimReward())
            return;
        race.LeaveGroup();
        ForgetStandings();
    }

    /// False when the service has refused the claim, or has not answered: she stays in the race, and the prize waits for her.
    public async Task<bool> TryClaimReward()
    {
        var place = _localUserRaceIndexPlacement;
        if (place < 0 || GameEvent is not { } race || race.IsClaimed())
            return true;
        if (place < Rewards.Count)
        {
            await ShowPodiumFinish();
            await Game.Seconds(0.6f, Token);
            if (!await ServiceCalls.Try(() => Claim(race), () => View?.Standings.Explain(Terms.Get("Race/PrizeWaits"))))
                return false;
            // In one stretch with the mark of the claim, so that her document holds both or neither.
            FeatureContent!.CollectIfQueued(race);
            var flight = WendlowManager.GiveEconomyRewardsSafely(Rewards[place].ChildItems, Reason, Token,
                overrideVisuals: RewardVisualsHandle, after: Game.Seconds(0.2f, Token));
            WendlowUserDataManager.SaveToBackend(true).Forget();
            View.GiftItemViews.ElementAtOrDefault(place)?.ScaleTo(0, 0.3f, Ease.InBack);
            await flight;
            EventsManager.CloseGroup(race).Forget();
        }
        await Game.Seconds(0.8f, Token);
        InviteAgain();
        return true;
    }

    public async Task ShowPodiumFinish()
    {
        await HideRules();
        View.PodiumPlacementParamsManager.SetParameter("param", Terms.Get($"{_localUserRaceIndexPlacement + 1}_suffix"));
        Prepare(View.PodiumPlacementText, height: -100);
        await View.TopBarRectTransform.OffsetTo(View.BarOffset, 0.7f, Ease.OutBack).Ended.WaitAsync(Token);
        await Game.Seconds(0.2f, Token);
        await Raise(View.PodiumPlacementText, height: 0);
    }

    public async Task ShowLossPlacement()
    {
        await HideRules();
        Prepare(View.LossPlacementText, height: 0);
        await Raise(View.LossPlacementText, height: 250);
        await Game.Seconds(2, Token);
        InviteAgain();
    }

    static async Task<bool> Claim(GameEvent race)
    {
        await race.ClaimEvent();
        return race.IsClaimed();
    }

    static void Prepare(Node2D message, float height)
    {
        message.Active = true;
        message.Scale = Vector2.Zero;
        message.Offset = new(0, height);
    }

    async Task HideRules()
    {
        View.Rules.FadeTo(0, 0.2f);
        await Game.Seconds(0.2f, Token);
        View.ReplaceRules();
    }

    Task Raise(Node2D message, float height)
    {
        message.OffsetTo(new(0, height), 0.5f, Ease.OutBack);
        return message.ScaleTo(1, 0.5f, Ease.OutBack).Ended.WaitAsync(Token);
    }

    /// Places go by who was at the goal first, hers too. Two in the same second stay in the order of the service.
    async Task ShowPlaces()
    {
        var token = Token;
        _localUserRaceIndexPlacement = -1;
        await Game.Seconds(0.5f, token);
        if (EventPlayers is not { } racers)
            return;
        var finished = FeatureContent!.Podium(CachedEventPlayers!);
        _localUserRaceIndexPlacement = finished.IndexOf(LocalUser!);
        foreach (var (row, racer) in Rows.Zip(racers))
            await row.SetPlacement(finished.IndexOf(racer), animate: true).WaitAsync(token);
    }

    /// A race whose period is over was only shown for its prize.
    void InviteAgain()
    {
        if (Feature == null)
        {
            Close();
            return;
        }
        View.SetPopupView(EventPopupType.JoinPopup, animated: true);
        SetupView();
    }
}
