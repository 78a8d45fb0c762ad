namespace Vistrel;

/// A popup that introduces a feature. Only its button closes it, so that nobody dismisses it unread.
public class OnboardingViewController : ManagedViewController<OnboardingView>
{
    public override void InitView(OnboardingView view) { }

    public override async Task InternalPush(FlowStack stack, OnboardingView view, CancellationToken token)
    {
        while (!IsClosing)
        {
            using var actions = new ForceableFlowActions(stack.FlowPath, token, backEnabled: false);
            actions.Add(new FlowAction(view.BackButton.OnClickAsync, Close));
            await actions.OnInvokeAsync();
        }
    }
}
