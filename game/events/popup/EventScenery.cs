namespace Wendlow;

/// The picture by which an event is known: cut-outs on a strip of ground under the sky.
public class EventScenery(SKColor ground, float groundHeight) : Node2D
{
    public SKColor Sky { get; init; } = Hues.Info.Pale(0.55f);
    public SKColor? Dashes { get; init; }

    /// Its foot is `rise` above the lower edge, so that it stays on the ground when the picture shrinks.
    public Image Put(string name, float across, float rise, float size, bool mirrored = false) => Add(new Image(Picture.Shipped(name))
    {
        Anchor = Anchor.At(across, 0),
        Pivot = new(0.5f, 0),
        Offset = new(0, rise),
        Size = new(size),
        Scale = new(mirrored ? -1 : 1, 1),
        DieCut = true,
        Solid = false,
    });

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Box(Area, Radii.Card, Sky);
        var strip = new SKRect(0, Area.Height - groundHeight, Area.Width, Area.Height);
        canvas.Save();
        canvas.ClipRect(strip);
        canvas.Box(Area, Radii.Card, ground);
        canvas.Restore();
        if (Dashes is not { } color)
            return;
        for (var x = Gaps.L; x < Area.Width - 2 * Gaps.L; x += 3 * Gaps.L)
            canvas.Stroke(color, Gaps.XS, x, strip.MidY + strip.Height / 5, x + 1.5f * Gaps.L, strip.MidY + strip.Height / 5);
    }
}
