namespace Vistrel;

/// Takes the back key for something that is no screen, such as a toast. The key belongs to what was pushed last, on whatever stack.
/// Push this on a stack of its own, or it counts as the screen on top.
public sealed class BackKey(Func<Task> handler) : ViewController
{
    public override async Task Push(FlowStack stack, CancellationToken token)
    {
        using var actions = new FlowActions(token);
        actions.OnBack(handler);
        await actions.OnInvokeAsync();
    }
}
