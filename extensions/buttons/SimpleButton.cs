namespace Olvix;

/// Something to tap that has no states: it is squeezed for a moment, and tells.
public class SimpleButton : Node2D
{
    Tween? _squeezing;

    public SimpleButton() => Solid = true;

    public event Action? OnClick;

    public void Clicked()
    {
        // Back to its size first, or quick taps would leave it smaller each time.
        _squeezing?.Finish();
        _squeezing = this.ScaleTo(Scale * 0.9f, 0.1f, Ease.InSine).Loop(2, back: true);
        Guard.CallAll(OnClick);
    }

    protected override void PointerDown(PointerEvent e) => e.Take();

    protected override void Click(PointerEvent e)
    {
        if (InteractiveHere)
            Clicked();
    }
}
