namespace Vistrel;

/// A popup that introduces a feature. Only its button closes it, so that nobody dismisses it unread.
public class OnboardingViewController : ManagedViewController<OnboardingView>
{
    public override void InitView(OnboardingView view) { }

    public override Task InternalPush(FlowStack stack, OnboardingView view, CancellationToken token) =>
        RunActions(actions => actions.Add(new FlowAction(view.BackButton.OnClickAsync, Close)), backEnabled: false);
}
