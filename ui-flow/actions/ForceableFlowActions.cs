namespace Vistrel;

/// A set that follows a path: when the path's step names one of the actions, that one is done for the player, or she can do nothing else.
public sealed class ForceableFlowActions(FlowPath? flowPath, CancellationToken parentToken, bool backEnabled = true) : FlowActions(parentToken, backEnabled)
{
    readonly FlowPathStep _step = flowPath?.CurrentStep ?? default;

    protected override async Task Play()
    {
        var named = string.IsNullOrEmpty(_step.Name) ? null : Actions.OfType<INamedFlowAction>().FirstOrDefault(action => action.Name == _step.Name);
        if (named == null)
        {
            await base.Play();
            return;
        }
        named.ForceSetResult(_step);
        var action = _step.Interactive ? await WaitForFirst([named]) : named.GetAction();
        var valid = named.IsResultValid() || !_step.Interactive;
        if (valid && action != null && !Token.IsCancellationRequested)
            await Run(action, flowPath);
    }
}
