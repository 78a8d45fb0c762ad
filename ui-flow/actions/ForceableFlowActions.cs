namespace Vistrel;

/// A set that follows a path: when the path's step names one of the actions, that one is done for the player, or she can do nothing else.
public sealed class ForceableFlowActions(FlowPath? flowPath, CancellationToken parentToken, bool backEnabled = true, Action? customBackButtonAction = null)
    : FlowActions(parentToken, backEnabled, customBackButtonAction)
{
    readonly FlowPathStep _step = flowPath?.CurrentStep ?? default;

    protected override async Task Play()
    {
        if (flowPath is not { IsAbandoned: false } || Meant(flowPath) is not { } named)
        {
            await base.Play();
            return;
        }
        flowPath.TakeUp();
        var forceable = named as IForceableResultFlowAction;
        forceable?.ForceSetResult(_step);
        // A tutorial that is skipped must not leave the screen waiting for its one button.
        var action = _step.Interactive ? await WaitForFirst([named, new FlowAction(flowPath.WhenAbandoned, () => { })]) : named.GetAction();
        var valid = forceable?.IsResultValid() != false || !_step.Interactive;
        if (valid && action != null && !Token.IsCancellationRequested && !flowPath.IsAbandoned)
            await Run(action, flowPath);
    }

    INamedFlowAction? Meant(FlowPath path) => string.IsNullOrEmpty(_step.Name)
        ? null
        : Actions.OfType<INamedFlowAction>().FirstOrDefault(action => action.ActionName == _step.Name && (action.HandlesDeepLink || !path.FromDeepLink));
}
