namespace Wendlow;

/// The service's pictures of a city, as things that lie beside its board: the lid of the box, a map, a postcard, a sketchbook, a cloth.
sealed class CityKeepsakes : Node3D
{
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

    async Task Lay(string name, Picture? picture, float width, float thickness, Vector2 place, float yaw)
    {
        if (picture == null)
            return;
        var thing = Add(new ProfileMeshGenerator
        {
            Name = name,
            GeneratedRect = new(width, width * Math.Clamp((float)picture.Height / picture.Width, 0.3f, 1.4f)),
            EdgeHeight = thickness,
            Casts = false,
            Position = new(place.X, BoardPlan.Table + 0.006f, place.Y),
            Angles = new(0, yaw, 0),
        });
        await thing.Prepare(picture);
        thing.Generate(picture);
    }
}
