namespace Wendlow;

/// A board on which souvenirs stand side by side.
public sealed class Shelf : Row
{
    const float Thickness = 34;

    public Shelf()
    {
        Justify = Align.Center;
        Align = Align.End;
        Padding = new(Gaps.S, 0, Gaps.S, Thickness - 10);
    }

    protected override void Draw(SKCanvas canvas) =>
        Surface.Sheet(Hues.Board.Deep(0.85f), 10, 10).Draw(canvas, Area with { Top = Area.Bottom - Thickness });
}
