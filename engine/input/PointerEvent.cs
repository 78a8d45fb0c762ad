namespace Engine;

/// What the pointer does to a node. A node that does not care passes it on to its parents.
public sealed class PointerEvent
{
    /// On the canvas.
    public Vector2 At { get; internal set; }
    public Touch Touch { get; internal set; }

    /// The pointer stands still: whatever it meets has come to it.
    public bool Still { get; internal set; }

    /// Notches of the mouse wheel, up is positive.
    public float Wheel { get; internal set; }

    /// How far a drag has come since the press, on the canvas.
    public Vector2 Travel { get; internal set; }

    internal bool Taken { get; set; }

    internal bool ClickAllowed { get; set; } = true;

    /// This node wants the press, the drag or the wheel; its parents do not hear of it.
    public void Take() => Taken = true;

    public void NoClick() => ClickAllowed = false;
}
