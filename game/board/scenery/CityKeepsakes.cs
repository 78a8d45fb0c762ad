namespace Wendlow;

/// The service's pictures of a city, as things that lie beside its board: the lid of the box, a map, a postcard, a sketchbook, a cloth.
sealed class CityKeepsakes : Node3D
{
    /// Pixels on the width of a tile, and round a picture.
    const float Density = 160, Border = 12;

    readonly List<Picture> _prints = [];

    CityKeepsakes() => Scale = new(BoardGameTileView.TileWidth);

    /// A picture that is not at hand is left out.
    public static async Task<CityKeepsakes> Build(CityConfig city, BackgroundImageCache imageCache)
    {
        var things = new CityKeepsakes();
        Picture? Option(string key) => imageCache.GetSprite(city.ImageOptions.GetValueOrDefault(key));
        if (Option("table_cloth") is { } cloth)
            things.Add(PrintedSheet.OverTable("TableCloth", cloth));
        await Task.WhenAll(
            things.Lay("Board", city.CityRoadmapImage, 2.2f, 0.16f, new(6.2f, 0.5f), 84),
            things.Lay("Map", Option("city_map"), 2.3f, 0.02f, new(-1.3f, 7.3f), 5),
            things.Lay("Card", Option("city_card"), 1.2f, 0.03f, new(2, 7.25f), -12),
            things.Lay("Sketchbook", Option("city_sketchbook"), 1.4f, 0.09f, new(5.8f, -4.6f), 70));
        return things;
    }

    protected override void Destroyed() => _prints.ForEach(print => print.Dispose());

    async Task Lay(string name, Picture? picture, float width, float thickness, Vector2 place, float yaw)
    {
        if (picture == null)
            return;
        var size = new Vector2(width, width * Math.Clamp((float)picture.Height / picture.Width, 0.3f, 1.4f));
        var print = Bordered(picture, size * Density);
        _prints.Add(print);
        var thing = Add(new ProfileMeshGenerator
        {
            Name = name,
            GeneratedRect = size,
            EdgeHeight = thickness,
            Casts = false,
            Position = new(place.X, BoardPlan.Table + 0.006f, place.Y),
            Angles = new(0, yaw, 0),
        });
        await thing.Prepare(print);
        thing.Generate(print);
    }

    /// Without a white border a picture's sky would melt into the cloth.
    static Picture Bordered(Picture picture, Vector2 size) => Picture.Drawn((int)size.X, (int)size.Y, canvas =>
    {
        canvas.Clear(CutoutBuilder.Paper);
        canvas.DrawImage(picture.Face, new SKRect(Border, Border, size.X - Border, size.Y - Border), Picture.Smooth);
    });
}
