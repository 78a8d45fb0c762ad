namespace Engine;

public partial class Node2D
{
    bool _interactive = true;

    /// Off: buttons in here still take the pointer, but do nothing.
    public bool Interactive
    {
        get => _interactive;
        set
        {
            if (_interactive == value)
                return;
            _interactive = value;
            TellUsable();
        }
    }

    /// Off: the pointer goes through, as if nothing were here.
    public virtual bool Touchable { get; set; } = true;

    /// Takes the pointer. Pictures, controls and scroll areas do; containers and texts let it through to what lies below.
    public bool Solid { get; set; }

    /// Interactive with all its parents.
    public bool InteractiveHere
    {
        get
        {
            for (var node = this; node != null; node = node.Parent as Node2D)
                if (!node._interactive)
                    return false;
            return true;
        }
    }

    internal bool TouchableFromAbove
    {
        get
        {
            for (var above = Parent as Node2D; above != null; above = above.Parent as Node2D)
                if (!above.Touchable)
                    return false;
            return true;
        }
    }

    // The pointer hooks. Presses, beginning drags and the wheel go from the topmost solid node up until one takes them. Only that one hears how it goes on.

    protected internal virtual void PointerDown(PointerEvent e) { }
    protected internal virtual void PointerUp(PointerEvent e) { }
    protected internal virtual void PointerEnter(PointerEvent e) { }
    protected internal virtual void PointerExit(PointerEvent e) { }
    protected internal virtual void Click(PointerEvent e) { }
    protected internal virtual void DragBegin(PointerEvent e) { }
    protected internal virtual void Drag(PointerEvent e) { }
    protected internal virtual void DragEnd(PointerEvent e) { }
    protected internal virtual void Wheel(PointerEvent e) { }

    private protected virtual void UsableChanged() { }

    /// Tells the node, and then those of its children that listen to it.
    internal void Hear(PointerSignal signal, PointerEvent e)
    {
        switch (signal)
        {
            case PointerSignal.Down: PointerDown(e); break;
            case PointerSignal.Up: PointerUp(e); break;
            case PointerSignal.Enter: PointerEnter(e); break;
            case PointerSignal.Exit: PointerExit(e); break;
        }
        for (var i = 0; i < Children.Count; i++)
            if (Children[i] is IPointerListener listener and Node { Shown: true })
            {
                if (signal == PointerSignal.Down)
                    e.Take();
                listener.Hear(signal);
            }
    }

    internal Node2D? Under(Vector2 point)
    {
        if (!Active || !Touchable || _mask && !Contains(point))
            return null;
        for (var i = Children.Count - 1; i >= 0; i--)
            if (Children[i] is Node2D { _layer: 0 } child && child.Under(point) is { } found)
                return found;
        return Solid && Contains(point) ? this : null;
    }

    void TellUsable()
    {
        UsableChanged();
        foreach (var node in ChildSpan)
            if (node is Node2D child)
                child.TellUsable();
    }
}
