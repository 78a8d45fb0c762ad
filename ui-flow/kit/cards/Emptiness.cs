namespace Vistrel;

/// Nothing here yet: says why, and offers the way on. Where it is made wide, its picture stands beside the words.
public sealed class Emptiness : Sides
{
    public const float UsualWidth = 800;

    public Emptiness(Picture icon, string title, string hint, string action = "") : base(Gaps.S, leftShare: 0.5f)
    {
        Anchor = Anchor.Center;
        Width = UsualWidth;
        Action = new PushButton(action, Hues.Info) { Size = new(420, 108), Active = action != "" };
        var disc = new Sketch((canvas, area) => canvas.Disc(area.MidX, area.MidY, area.MidY, Hues.Sand)) { Size = new(224) };
        disc.Add(new Image(icon) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(148) });
        var words = new Column(Gaps.S)
        {
            Children =
            [
                new Label { Text = title, Style = Fonts.Heading, Align = Align.Center },
                new Label { Text = hint, Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true },
                new Node2D { Height = Gaps.S },
                Action,
            ],
        };
        Justify = Align.Center;
        Right = [words];
        Children = [disc, words];
    }

    public PushButton Action { get; }
}
