namespace Vistrel;

/// Something said in passing, over everything else.
public sealed class NoticeStrip : Node2D
{
    public NoticeStrip(string text, Picture icon)
    {
        Height = 104;
        Anchor = Anchor.Top;
        Children =
        [
            new Row(Gaps.S)
            {
                Padding = new(28, 0, 40, 0),
                Children = [new Image(icon) { DieCut = true, Solid = false, Size = new(74) },
                    new Label { Text = text, Style = Fonts.Label.In(SKColors.White) }],
            },
        ];
    }

    protected override bool Snug => true;

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Night, 40, 0).Draw(canvas, Area);
}
