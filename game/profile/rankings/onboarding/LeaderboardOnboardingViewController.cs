namespace Wendlow;

/// Says what earns how many points. Only its own button closes it, also by a key: the back key would take the rankings away, too.
public sealed class LeaderboardOnboardingViewController : ManagedViewController<LeaderboardOnboardingView>
{
    public LeaderboardOnboardingViewController() => ViewLoader = ViewLoader.Template(() => new LeaderboardOnboardingView(), destroyAfterUse: true);

    public override void InitView(LeaderboardOnboardingView view) { }

    public override async Task InternalPush(FlowStack stack, LeaderboardOnboardingView view, CancellationToken token)
    {
        await Game.Seconds(0.05f, token);
        view.SetAndAnimateTitle(Terms.Get("LeaderboardOnboarding/Title"));
        view.InitScores();
        await RunActions(actions => actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close), backEnabled: false);
    }
}
