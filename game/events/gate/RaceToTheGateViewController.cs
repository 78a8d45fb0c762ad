namespace Wendlow;

/// The race to the gate while it runs.
public sealed class RaceToTheGateViewController : ExplainedEventViewController<RaceToTheGateView, GameEventRaceToTheGate>
{
    public string RewardsKey { get; set; } = GameEventRaceToTheGate.PlacementRewardsKey;

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FirebaseManager.GetList<RemoteJsonItemBundle?>(RewardsKey));

    protected override GameEvent? GetGameEvent(FeatureContentTuple featureContentTuple)
    {
        Log.Info("FeatueContent Tuple" + featureContentTuple);
        return (featureContentTuple.FeatureContent as IPVPEventContent)?.GetGameEvent(featureContentTuple.Feature);
    }

    protected override Task AddActions(ForceableFlowActions actions)
    {
        View.Standings.AddRewardToasts(actions, Token);
        return base.AddActions(actions);
    }

    protected override async Task FetchPlayers(bool showLoading)
    {
        await base.FetchPlayers(showLoading);
        SetTopPlayerRewards();
    }
}
