namespace Wendlow;

/// The race to the gate while it runs.
public sealed class RaceToTheGateViewController : GameEventPopupBaseViewController<RaceToTheGateView, GameEventRaceToTheGate, WendlowEventUserData>
{
    public HowToPlayViewController HowToPlayViewController { get; set; } = null!;

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FirebaseManager.GetList<RemoteJsonItemBundle?>(GameEventRaceToTheGate.RewardsKey));

    protected override GameEvent? GetGameEvent(FeatureContentTuple featureContentTuple)
    {
        Log.Info("FeatueContent Tuple" + featureContentTuple);
        return (featureContentTuple.FeatureContent as IPVPEventContent)?.GetGameEvent(featureContentTuple.Feature);
    }

    protected override Task OnEventJoinedAsync(FlowStack stack, CancellationToken token) => stack.Push(HowToPlayViewController);

    protected override Task AddActions(ForceableFlowActions actions)
    {
        View.Standings.AddRewardToasts(actions, Token);
        actions.Add(new FlowAction(View.InfoButton.OnClickAsync, () => Stack.Push(HowToPlayViewController)));
        return base.AddActions(actions);
    }

    protected override async Task FetchPlayers(bool showLoading)
    {
        await base.FetchPlayers(showLoading);
        SetTopPlayerRewards();
    }
}
