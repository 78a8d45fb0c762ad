namespace Engine;

/// What the pointer does to a node. A node that does not care passes it on to its parents.
public sealed class PointerEvent
{
    /// On the canvas.
    public Vector2 At { get; internal set; }
    public Touch Touch { get; internal set; }

    /// Notches of the mouse wheel, up is positive.
    public float Wheel { get; internal set; }

    /// Taken by a node: its parents do not hear of it.
    public bool Taken { get; private set; }

    internal bool ClickAllowed { get; set; } = true;

    public void Take() => Taken = true;

    /// This press will not become a click, whatever follows.
    public void NoClick() => ClickAllowed = false;
}
