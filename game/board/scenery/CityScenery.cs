namespace Wendlow;

/// The table with a city's board on it, and the paper city behind. Made of one look; it is replaced as a whole.
public sealed class CityScenery : Node3D
{
    readonly Model _ground;
    readonly Node3D _behind = new();
    readonly Print _print;

    CityScenery(Content.CityLook look, Print print, Mesh ground, IEnumerable<Mesh> behind, Mesh? snow, Relief relief)
    {
        _print = print;
        _ground = new() { Mesh = ground, Print = print };
        foreach (var part in behind)
            _behind.Add(new Model { Mesh = part, Print = print, Casts = false });
        Scale = new(BoardGameTileView.TileWidth);
        var night = look.Aurora != null;
        Children =
        [
            new Light { Tag = "MainLight", Color = SKColor.Parse(look.Light), Strength = 1.06f },
            new Sky
            {
                Above = SKColor.Parse(look.Above), Below = SKColor.Parse(look.Below), Haze = SKColor.Parse(look.Haze), Night = night ? 1 : 0,
                Lantern = new(0, 1.6f, 0.9f), Pool = Vector2.Zero, Unit = BoardGameTileView.TileWidth,
            },
            relief, _ground, _behind,
        ];
        if (snow != null)
            Add(new Model { Mesh = snow, Casts = false });
    }

    /// 0 has all cards lie flat, 1 standing.
    public float Rise
    {
        get => _ground.Rise;
        set
        {
            foreach (var model in FindAll<Model>())
                model.Rise = value;
        }
    }

    /// Takes a while, so it works beside the main thread.
    public static async Task<CityScenery> Build(Content.CityLook look)
    {
        var colors = new Palette(look);
        var (print, bodies, snow, relief) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(4096, 2048);
            var press = new Press(atlas);
            var ground = new BoardGround(look, colors, press).Mesh;
            var behind = new Backdrop(look, colors, press).Parts;
            Mesh[] bodies = [ground.Build(), .. behind.Select(part => part.Build())];
            return (atlas.Print(), bodies, look.Aurora == null ? null : Backdrop.Snow().Build(), new Relief(ground, 22, 22, BoardPlan.Table));
        }));
        return new(look, print, bodies[0], bodies[1..], snow, relief);
    }

    protected override void Arranged()
    {
        if (Camera.Main is { } camera)
            _behind.Angles = new(0, Calc.Angles(camera.WorldRotation).Y, 0);
    }

    protected override void Destroyed()
    {
        _print.Dispose();
        foreach (var model in FindAll<Model>())
            model.Mesh?.Dispose();
    }
}
