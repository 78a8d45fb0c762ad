namespace Wendlow;

/// The race to the gate while it runs.
public sealed class RaceToTheGateViewController : ExplainedEventViewController<RaceToTheGateView, GameEventRaceToTheGate>
{
    public string RewardsKey { get; set; } = GameEventRaceToTheGate.PlacementRewardsKey;

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FirebaseManager.GetList<RemoteJsonItemBundle?>(RewardsKey));

    protected override Task AddActions(ForceableFlowActions actions)
    {
        View.Standings.AddRewardToasts(actions, Token);
        return base.AddActions(actions);
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        var answered = await base.FetchPlayers(showLoading);
        SetTopPlayerRewards();
        return answered;
    }
}
