namespace Wendlow;

/// What is seen from the basket: hills at first, then clouds, at last the moon. The further off a thing is, the slower it sinks.
sealed class AirLiftScenery : Node2D
{
    float _night;

    public AirLiftScenery(float height)
    {
        Height = height;
        Mask = true;
        Parallax = new Clip("Parallax", 1).Track(0.35f, 1, night => Paint(ref _night, night), 0, 1, Ease.Linear);
        Put("sun", 0.88f, 0.84f, 150, sinks: 1);
        Put("crescent-moon", 0.86f, 1.8f, 140, sinks: 1);
        Put("sparkles", 0.56f, 1.9f, 70, sinks: 1.1f);
        Put("cloud", 0.14f, 0.78f, 130, sinks: 1.3f);
        Put("cloud", 0.9f, 1.3f, 170, sinks: 1.6f);
        Put("cloud", 0.52f, 1.7f, 210, sinks: 2.2f);
        Put("snow-capped-mountain", 0.76f, 0.04f, 300, sinks: 1.4f);
        AddLayer(new Hills(), sinks: 2);
        Put("evergreen-tree", 0.94f, 0.1f, 130, sinks: 2);
        Put("house-with-garden", 0.46f, 0.1f, 120, sinks: 2);
    }

    /// From the ground to the top of the scale. It never plays: each height has its moment, and the picture is set to that.
    public Clip Parallax { get; }

    public static AirLiftScenery Poster(float height)
    {
        var scenery = new AirLiftScenery(height);
        scenery.Add(Balloon(height * 0.78f)).Anchor = Anchor.At(0.3f, 0.55f);
        return scenery;
    }

    public static Image Balloon(float height) =>
        new(Picture.Shipped("art:hot-air-balloon")) { Size = new(height * 0.7f, height), Fit = Fit.Inside, Pivot = new(0.5f), DieCut = true, Solid = false };

    protected override void Clip(SKCanvas canvas) => canvas.ClipBox(Area, Radii.Card);

    protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Radii.Card, Calc.Blend(Hues.Info.Pale(0.55f), Hues.Event.Deep(0.6f), _night));

    /// The place is in shares of the picture, and `sinks` in its heights over the whole flight.
    void Put(string name, float x, float y, float size, float sinks) =>
        AddLayer(new Image(Picture.Shipped(name)) { Anchor = Anchor.At(x, y), Pivot = new(0.5f), Size = new(size), Solid = false }, sinks);

    void AddLayer(Node2D layer, float sinks)
    {
        Add(layer);
        Parallax.Track(0, 1, y => layer.Shift = new(0, y), 0, -sinks * Height, Ease.Linear);
    }

    sealed class Hills : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.Width * 0.8f, Area.Height + 610, 700, Hues.Go.Deep(0.9f));
            canvas.Disc(Area.Width * 0.25f, Area.Height + 820, 900, Hues.Go.Pale(0.2f));
        }
    }
}
