namespace Vistrel;

/// Nothing here yet: says why, and offers the way on.
public sealed class Emptiness : Column
{
    public Emptiness(Picture icon, string title, string hint, string action = "") : base(Gaps.S)
    {
        Anchor = Anchor.Center;
        Width = 800;
        Action = new PushButton(action, Hues.Info) { Size = new(420, 108), Active = action != "" };
        var disc = new Sketch((canvas, area) => canvas.Disc(area.MidX, area.MidY, area.MidY, Hues.Sand)) { Size = new(224) };
        disc.Add(new Image(icon) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(148) });
        Children =
        [
            disc,
            new Label { Text = title, Style = Fonts.Heading, Align = Align.Center },
            new Label { Text = hint, Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true },
            new Node2D { Height = Gaps.S },
            Action,
        ];
    }

    public PushButton Action { get; }
}
