namespace Vistrel;

/// What a screen shows: a node that is asked to appear and to go.
public class View : Node2D, IDisplayableView
{
    double? _leftAt;

    /// A popup asks for the player now, so it also comes over the loading screen, behind which pages get ready.
    public virtual bool IsPopup => false;

    /// While it leaves, it only keeps the rest of a double click away from what lies below, and the key that has closed it.
    public override bool Touchable
    {
        get => base.Touchable && !(_leftAt is { } since && (Pointer.Touches.Count > 0 ? Pointer.Means(since) : Keys.IsOther));
        set => base.Touchable = value;
    }

    /// Set by its screen, which may still have something to do before.
    internal bool Leaves { set => _leftAt = value ? Game.SeenTime : null; }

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
