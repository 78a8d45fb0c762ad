namespace Vistrel;

/// Takes the back key for something that is no screen, such as a toast. Push it on a stack of its own: the key belongs to what was pushed last.
public sealed class BackKey(Func<Task> handler) : ViewController
{
    public override async Task Push(FlowStack stack, CancellationToken token)
    {
        using var actions = new FlowActions(token);
        actions.OnBack(handler);
        await actions.OnInvokeAsync();
    }
}
