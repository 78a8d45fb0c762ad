namespace Engine;

/// In a window that lies, it reaches from edge to edge, and all in it is larger. In an upright one it is as large as its parent.
public class Spread : Node2D
{
    public Spread() => FitWindow();

    protected override void Appeared() => FitWindow();

    protected override void LateUpdate() => FitWindow();

    void FitWindow()
    {
        Anchor = Canvas.Lies ? Anchor.Center : Anchor.Fill;
        Size = Canvas.Lies ? new Vector2(Canvas.WindowWidth, Canvas.Size.Y) / Canvas.Closeup : new(float.NaN);
        Scale = new(Canvas.Closeup);
    }
}
