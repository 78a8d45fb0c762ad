namespace Vistrel;

/// What a screen shows: a node that is asked to appear and to go.
public class View : Node2D, IDisplayableView
{
    /// A popup asks for the player now, so it also comes over the loading screen, behind which pages get ready.
    public virtual bool IsPopup => false;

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
