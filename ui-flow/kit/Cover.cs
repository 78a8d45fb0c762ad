namespace Vistrel;

/// Dims everything behind a popup, also beside the canvas, and keeps taps away from it.
public sealed class Cover : Node2D
{
    public Cover() => Solid = true;

    public event Action? Tapped;

    public override bool Contains(Vector2 canvasPoint) => true;

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(SKRect.Inflate(Area, 4000, 4000), Brush.Fill(Hues.Night.Fade(0.62f)));

    protected override void PointerDown(PointerEvent e) => e.Take();

    protected override void Click(PointerEvent e) => Guard.CallAll(Tapped);
}
