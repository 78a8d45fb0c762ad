namespace Wendlow;

public sealed class PassOnboardingViewController : ManagedViewController<PassOnboardingView>
{
    public override void InitView(PassOnboardingView view) { }

    public override Task InternalPush(FlowStack stack, PassOnboardingView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close));
}
