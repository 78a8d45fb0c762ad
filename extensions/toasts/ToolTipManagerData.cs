namespace Olvix;

/// How floating texts look.
public sealed class ToolTipManagerData
{
    public Func<Label> TextPrefab { get; set; } = () => new FloatingText();

    /// White on a dark strip. Most screens show it half as large again.
    sealed class FloatingText : Label
    {
        public FloatingText()
        {
            Style = Fonts.Label.At(28).In(SKColors.White);
            Align = Align.Center;
            Wrap = true;
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Box(SKRect.Inflate(Area, Gaps.M, 12), Radii.Cell, Hues.Night);
            base.Draw(canvas);
        }
    }
}
