namespace Wendlow;

/// The landscape in which the prize of an offer stands: two hills under a sky, with a tree and a cloud.
sealed class OfferScenery : EventScenery
{
    static readonly SKColor Near = Hues.Go.Pale(0.35f), Far = Hues.Go.Pale(0.6f);

    public OfferScenery() : base(Near, groundHeight: 0)
    {
        Mask = true;
        Put("cloud", 0.08f, 0, 76).Anchor = Anchor.At(0.08f, 0.51f);
        Put("evergreen-tree", 0.06f, 26, 84);
    }

    protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Cell);

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        canvas.Save();
        Clip(canvas);
        Hill(canvas, Area.Width * 0.42f, Far, height: 62);
        Hill(canvas, Area.Width * 0.88f, Near, height: 84);
        Hill(canvas, 0, Near, height: 48);
        canvas.Restore();
    }

    void Hill(SKCanvas canvas, float middle, SKColor tone, float height)
    {
        const float Radius = 520;
        canvas.Disc(middle, Area.Height - height + Radius, Radius, tone);
    }
}
