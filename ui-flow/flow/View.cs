namespace Vistrel;

/// What a screen shows: a node that is asked to appear and to go.
public class View : Node2D, IDisplayableView
{
    public virtual Task Show(CancellationToken token)
    {
        Active = true;
        return Task.CompletedTask;
    }

    public virtual Task Hide(CancellationToken token)
    {
        Active = false;
        return Task.CompletedTask;
    }
}
