namespace Wendlow;

/// Says what earns how many points. Only its own button closes it.
public sealed class LeaderboardOnboardingViewController : ManagedViewController<LeaderboardOnboardingView>
{
    public LeaderboardOnboardingViewController() => ViewLoader = ViewLoader.Template(() => new LeaderboardOnboardingView(), destroyAfterUse: true);

    public override void InitView(LeaderboardOnboardingView view) { }

    public override async Task InternalPush(FlowStack stack, LeaderboardOnboardingView view, CancellationToken token)
    {
        await Game.Seconds(0.05f, token);
        view.SetAndAnimateTitle(Terms.Get("LeaderboardOnboarding/Title"));
        view.InitScores();
        while (!IsClosing)
        {
            using var actions = new ForceableFlowActions(stack.FlowPath, token, backEnabled: false);
            actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close);
            await actions.OnInvokeAsync();
        }
    }
}
