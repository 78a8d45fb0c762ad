namespace Wendlow;

/// The flight while it lasts.
public sealed class AirLiftViewController : GameEventPopupBaseViewController<AirLiftView, GameEventAirLift, WendlowEventUserData>
{
    public HowToPlayViewController? HowToPlayViewController { get; set; }

    protected override GameEvent? GetGameEvent(FeatureContentTuple featureContentTuple) =>
        (featureContentTuple.FeatureContent as ISoloEventContent)?.GetGameEvent(featureContentTuple.Feature);

    protected override Task OnEventJoinedAsync(FlowStack stack, CancellationToken token) => ShowHowToPlay(stack, token);

    protected override Task AddActions(ForceableFlowActions actions)
    {
        actions.AddDevButton("Add Score 100", async () =>
        {
            await GameEvent!.IncreaseScore(100);
            await FetchPlayers(showLoading: true);
        });
        actions.Add(new FlowAction(View.InfoButton.OnClickAsync, () => ShowHowToPlay(Stack, Token)));
        return base.AddActions(actions);
    }

    protected override async Task FetchPlayers(bool showLoading)
    {
        if (GameEvent == null)
            return;
        var score = await GameEvent.GetLocalPlayerScore();
        View.Init(AirLiftTiers.Read(), score);
        Loaded = true;
    }

    Task ShowHowToPlay(FlowStack stack, CancellationToken token) => HowToPlayViewController?.Push(stack, token) ?? Task.CompletedTask;
}
