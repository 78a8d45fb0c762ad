namespace Vistrel;

/// Dims everything behind a popup, also beside the canvas, and keeps taps away from it.
public sealed class Cover : Node2D
{
    static readonly PerRun<HashSet<Cover>> Dimming = new(() => []);

    float _strength = 0.62f;

    public Cover() => Solid = true;

    public event Action? Tapped;

    public override bool Contains(Vector2 canvasPoint) => true;

    protected override void Appeared()
    {
        // Over another popup everything is dim already.
        _strength = Dimming.Value.Count == 0 ? 0.62f : 0.35f;
        Dimming.Value.Add(this);
        Redraw();
    }

    protected override void Disappeared() => Dimming.Value.Remove(this);

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(SKRect.Inflate(Area, 4000, 4000), Brush.Fill(Hues.Night.Fade(_strength)));

    protected override void PointerDown(PointerEvent e) => e.Take();

    protected override void Click(PointerEvent e) => Guard.CallAll(Tapped);
}
