namespace Wendlow;

/// The table with a city's board on it, and the paper city behind. Made of one look; it is replaced as a whole.
public sealed class CityScenery : Node3D
{
    public const float Sunlight = 1.06f;

    /// The paper city comes this much nearer when the board lies across before it.
    const float Closing = 2.9f;

    readonly Model _ground;
    readonly Node3D _behind = new();
    readonly SceneTexture _texture;

    CityScenery(Content.CityLook look, SceneTexture texture, Mesh ground, IEnumerable<Mesh> behind, HeightMap heightMap)
    {
        _texture = texture;
        _ground = new() { Mesh = ground, Texture = texture };
        foreach (var part in behind)
            _behind.Add(new Model { Mesh = part, Texture = texture, Casts = false });
        Scale = new(BoardGameTileView.TileWidth);
        var night = look.Aurora != null;
        Children =
        [
            new Light { Tag = "MainLight", Color = SKColor.Parse(look.Light), Strength = Sunlight },
            new Sky
            {
                Above = SKColor.Parse(look.Above), Below = SKColor.Parse(look.Below), Haze = SKColor.Parse(look.Haze), Night = night ? 1 : 0,
                Lantern = new(0, 1.6f, 0.9f), Pool = Vector2.Zero, Unit = BoardGameTileView.TileWidth,
            },
            heightMap, _ground, _behind,
        ];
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
    public static async Task<CityScenery> Build(Content.CityLook look, int? destinationTiles)
    {
        var colors = new Palette(look);
        var (texture, bodies, heightMap) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(4096, 2048);
            var cutouts = new CutoutBuilder(atlas);
            var ground = new BoardGround(look, colors, cutouts, destinationTiles).Mesh;
            var behind = new Backdrop(look, colors, cutouts).Parts;
            Mesh[] bodies = [ground.Build(), .. behind.Select(part => part.Build())];
            return (atlas.ToTexture(), bodies, new HeightMap(ground, 22, 22, BoardPlan.Table));
        }));
        texture.Preload();
        return new(look, texture, bodies[0], bodies[1..], heightMap);
    }

    protected override void Arranged()
    {
        if (Camera.Main is not { } camera)
            return;
        _behind.Angles = new(0, Calc.Angles(camera.WorldRotation).Y, 0);
        var away = Vector3.Transform(Vector3.UnitZ, _behind.Rotation);
        _behind.Position = -away * (0.6f + Closing * away.X * away.X);
    }

    protected override void Destroyed()
    {
        _texture.Dispose();
        foreach (var model in FindAll<Model>())
            model.Mesh?.Dispose();
    }
}
