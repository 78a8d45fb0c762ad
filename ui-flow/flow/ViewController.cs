namespace Vistrel;

/// A screen without a view of its own: only what its push does.
public abstract class ViewController : BaseViewController, IViewController
{
    public virtual Task Push(FlowStack stack, CancellationToken token) => Task.CompletedTask;
}
