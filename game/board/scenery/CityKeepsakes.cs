namespace Wendlow;

/// The service's pictures of a city, printed for the things that lie beside its board.
sealed class CityKeepsakes : IDisposable
{
    /// Pixels on the width of a tile, and round a picture.
    const float Density = 160, Border = 12;

    readonly List<(ProfileMeshGenerator Thing, Vector2 Size, Picture Print)> _prints = [];

    /// Without one the table keeps the plain cloth of the city's look.
    public SceneTexture? Cloth { get; private set; }

    public static ProfileMeshGenerator Blank(string name, float width, float thickness, Vector2 place, float yaw) => new()
    {
        Name = name,
        GeneratedRect = new(width),
        EdgeHeight = thickness,
        Casts = false,
        Position = new(place.X, BoardPlan.Table + 0.006f, place.Y),
        Angles = new(0, yaw, 0),
    };

    /// Gets a thing ready for its picture, beside the main thread. One that is not at hand is left out, and so are all where nobody looks.
    public async Task Print(ProfileMeshGenerator thing, Picture? picture)
    {
        if (picture == null || !Window.SomebodyLooks || thing.GeneratedRect is not { X: var width })
            return;
        var size = new Vector2(width, width * Math.Clamp((float)picture.Height / picture.Width, 0.3f, 1.4f));
        var print = Bordered(picture, size * Density);
        _prints.Add((thing, size, print));
        thing.GeneratedRect = size;
        await thing.Prepare(print);
    }

    /// Makes the table's cloth of this picture, also beside the main thread.
    public async Task Weave(Picture? picture)
    {
        if (picture != null)
            Cloth = await Game.Outside(Task.Run(() => SceneTexture.Of(picture, repeats: true)));
    }

    public void Lay()
    {
        foreach (var (thing, size, print) in _prints)
        {
            // A city that was overtaken may have printed on the same thing meanwhile.
            thing.GeneratedRect = size;
            thing.Generate(print);
        }
    }

    public void Dispose()
    {
        _prints.ForEach(printed => printed.Print.Dispose());
        Cloth?.Dispose();
    }

    /// Without a white border a picture's sky would melt into the cloth.
    static Picture Bordered(Picture picture, Vector2 size) => Picture.Drawn((int)size.X, (int)size.Y, canvas =>
    {
        canvas.Clear(CutoutBuilder.Paper);
        picture.Print(canvas, new(Border, Border, size.X - Border, size.Y - Border));
    });
}
