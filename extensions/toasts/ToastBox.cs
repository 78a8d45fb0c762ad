namespace Olvix;

/// The dark box of toasts and tooltips. It shows on paper as well as over the scene, and keeps taps from what lies below.
public sealed class ToastBox : Column
{
    const float Radius = 20;

    public ToastBox() : base(Gaps.XS)
    {
        Padding = new(Gaps.M, Gaps.S);
        Solid = true;
    }

    public static TextStyle TextStyle { get; } = Fonts.Body.In(SKColors.White);

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Night, Radius, 0).Draw(canvas, Area);

    protected override void PointerDown(PointerEvent e) => e.Take();
}
