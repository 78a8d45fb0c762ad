namespace Wendlow;

/// The race to the gate while it runs.
public sealed class RaceToTheGateViewController : GameEventPopupBaseViewController<RaceToTheGateView, GameEventRaceToTheGate, WendlowEventUserData>
{
    public HowToPlayViewController? HowToPlayViewController { get; set; }
    public string RewardsKey { get; set; } = GameEventRaceToTheGate.PlacementRewardsKey;

    public void SetTopPlayerRewards() => View.Standings.SetRewards(FirebaseManager.GetList<RemoteJsonItemBundle?>(RewardsKey));

    protected override GameEvent? GetGameEvent(FeatureContentTuple featureContentTuple)
    {
        Log.Info("FeatueContent Tuple" + featureContentTuple);
        return (featureContentTuple.FeatureContent as IPVPEventContent)?.GetGameEvent(featureContentTuple.Feature);
    }

    protected override Task OnEventJoinedAsync(FlowStack stack, CancellationToken token) => ShowHowToPlay(stack, token);

    protected override Task AddActions(ForceableFlowActions actions)
    {
        View.Standings.AddRewardToasts(actions, Token);
        actions.Add(new FlowAction(View.InfoButton.OnClickAsync, () => ShowHowToPlay(Stack, Token)));
        return base.AddActions(actions);
    }

    protected override async Task FetchPlayers(bool showLoading)
    {
        await base.FetchPlayers(showLoading);
        SetTopPlayerRewards();
    }

    Task ShowHowToPlay(FlowStack stack, CancellationToken token) => HowToPlayViewController?.Push(stack, token) ?? Task.CompletedTask;
}
