namespace Wendlow;

/// The landscape in which the prize of an offer stands: three hills under a sky, with a tree and a cloud. On a poster it is larger than on a banner.
sealed class OfferScenery : EventScenery
{
    const float CloudSize = 76, TreeSize = 84, PosterSize = 2.4f;

    static readonly SKColor Near = Hues.Go.Pale(0.35f), Far = Hues.Go.Pale(0.6f);

    readonly Image _cloud, _tree;

    public OfferScenery() : base(Near, groundHeight: 0)
    {
        Mask = true;
        _cloud = Put("cloud", 0.08f, 0, CloudSize);
        _cloud.Anchor = Anchor.At(0.08f, 0.51f);
        _tree = Put("evergreen-tree", 0.06f, 26, TreeSize);
    }

    float Closeness => Area.Height > Area.Width ? PosterSize : 1;

    protected override void Arranged()
    {
        _cloud.Size = new(CloudSize * Closeness);
        _tree.Size = new(TreeSize * Closeness);
        _tree.Shift = new((Closeness - 1) * Area.Width * 0.06f, 0);
        _cloud.Shift = new((Closeness - 1) * Area.Width * 0.08f, (Closeness - 1) * Area.Height * 0.18f);
    }

    protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Cell);

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        canvas.Save();
        Clip(canvas);
        Hill(canvas, Area.Width * 0.42f, Far, height: 62 * Closeness);
        Hill(canvas, Area.Width * 0.88f, Near, height: 84 * Closeness);
        Hill(canvas, 0, Near, height: 48 * Closeness);
        canvas.Restore();
    }

    void Hill(SKCanvas canvas, float middle, SKColor tone, float height)
    {
        const float Radius = 520;
        canvas.Disc(middle, Area.Height - height + Radius, Radius, tone);
    }
}
