namespace Wendlow;

/// Travellers who run for their aeroplane.
sealed class GatePicture : Node2D
{
    const float Ground = 0.24f;

    public GatePicture(float height)
    {
        Height = height;
        Put("cloud", 0.14f, 0.78f, 0.3f);
        Put("cloud", 0.5f, 0.84f, 0.2f);
        Put("airplane-departure", 0.79f, 0.52f, 0.66f);
        Put("luggage", 0.1f, 0.25f, 0.28f);
        Put("man-running-facing-right-medium-dark", 0.27f, 0.33f, 0.46f);
        Put("woman-running-facing-right", 0.47f, 0.35f, 0.54f);
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Box(Area, Radii.Card, Hues.Info.Pale(0.55f));
        var apron = new SKRect(0, Area.Height * (1 - Ground), Area.Width, Area.Height);
        canvas.Save();
        canvas.ClipRect(apron);
        canvas.Box(Area, Radii.Card, Hues.Event.Pale(0.35f));
        canvas.Restore();
        for (var x = Gaps.L; x < Area.Width - 2 * Gaps.L; x += 3 * Gaps.L)
            canvas.Stroke(SKColors.White, Gaps.XS, x, apron.MidY + apron.Height / 5, x + 1.5f * Gaps.L, apron.MidY + apron.Height / 5);
    }

    /// All in shares of the picture.
    void Put(string name, float x, float y, float size) =>
        Add(new Image(Picture.Shipped(name)) { Anchor = Anchor.At(x, y), Pivot = new(0.5f), Size = new(Height * size), DieCut = true, Solid = false });
}
