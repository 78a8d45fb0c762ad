namespace Wendlow;

/// The result of a far place. It pays whichever way the player leaves; without standings it pays nothing, and comes again later.
public sealed class StarDestinationCollectViewController : ManagedViewController<StarDestinationCollectView>
{
    const string Reason = "Star Destination Reward";

    /// Seconds for which a screen that is closed early still waits for the service.
    const float Patience = 10;

    SpecialDestinationBackendData _sdData = new();
    BackgroundImageCache? _backgroundImageCache;
    Task _display = Task.CompletedTask;

    public StarDestinationEventContent EventContent { get; set; } = null!;

    public void Init(SpecialDestinationBackendData sdData, BackgroundImageCache backgroundImageCache)
    {
        Log.Info($"The result of {sdData.Name} is due.");
        _sdData = sdData;
        _backgroundImageCache = backgroundImageCache;
    }

    public override void InitView(StarDestinationCollectView view) =>
        _display = Guard.Await("The result of a far place could not be shown.",
            () => view.Init(_sdData, _backgroundImageCache ?? WendlowManager.StoredImageCache));

    /// Without a second answer the standings on the screen hold.
    public async Task<(bool OwnTeamFirst, int OwnTeamScore)> GetStats() => StatsOf(await _sdData.GetFinalStandings() ?? View?.Teams ?? []);

    public override Task InternalPush(FlowStack stack, StarDestinationCollectView view, CancellationToken token)
    {
        view.ShowList(TopListType.Race);
        return RunActions(actions =>
        {
            foreach (var button in view.CloseButtons)
                actions.Add(ActionNames.Close, button.OnClickAsync, Close);
            actions.Add(new FlowAction(view.MyCrewBtn.OnClickAsync, () => view.ShowList(TopListType.MyCrew)));
            actions.Add(new FlowAction(view.RaceBtn.OnClickAsync, () => view.ShowList(TopListType.Race)));
        });
    }

    protected override async Task Hide(CancellationToken token)
    {
        var limit = Game.Seconds(Patience, Game.RunToken, Clock.Real);
        await Task.WhenAny(_display, limit);
        if (View.RewardItems != null)
            EventContent.Collect();
        if (View.RewardItems is not { } rewards || !WendlowUserDataManager.HasJoinedStarDestinationEvent(_sdData))
        {
            await base.Hide(token);
            return;
        }
        var stats = GetStats();
        await Task.WhenAny(stats, limit);
        Game.RunToken.ThrowIfCancellationRequested();

        // The entry in her document is the mark that the result is due, so it goes in one stretch with the payment.
        WendlowUserDataManager.RemoveJoinedStarDestinationEvents(_sdData.Id);
        var flight = WendlowManager.GiveEconomyRewardsSafely(rewards, Reason, token, after: base.Hide(token));
        Record(stats.IsCompletedSuccessfully ? stats.Result : StatsOf(View.Teams));
        EventContent.CachedScore = 0;
        new StarDestinationItemConfig(Wallet.Economy, _sdData.Name, null).Reset();
        WendlowUserDataManager.SaveToBackend(true).Forget();
        await flight;
    }

    static (bool OwnTeamFirst, int OwnTeamScore) StatsOf(IReadOnlyList<WendlowEventTeamUserData> teams) =>
        teams.FirstOrDefault(team => team.PlayerId == WendlowManager.TeamsManager.TeamId) is { } own ? (own == teams[0], (int)own.Score) : (false, 0);

    static void Record((bool OwnTeamFirst, int OwnTeamScore) stats)
    {
        var document = WendlowUserDataManager.Data;
        if (stats.OwnTeamFirst)
            document.SDTotalKOTH++;
        document.SDHighestScore = Math.Max(document.SDHighestScore, stats.OwnTeamScore);
        WendlowUserDataManager.SetDirty().Forget();
    }
}
