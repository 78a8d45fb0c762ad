namespace Engine;

/// In a wide window it reaches from edge to edge, and all in it is larger. In an upright one it is as large as its parent.
public class Spread : Node2D
{
    protected override void FitWindow()
    {
        Anchor = Canvas.Wide ? Anchor.Center : Anchor.Fill;
        Size = Canvas.Wide ? Canvas.Page : new(float.NaN);
        Scale = new(Canvas.Closeup);
    }
}
