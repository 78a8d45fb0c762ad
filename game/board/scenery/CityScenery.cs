namespace Wendlow;

/// The table with a board's plate on it, and the paper city behind. Made of one look; it is replaced as a whole.
public sealed class CityScenery : Node3D
{
    public const float Sunlight = 1.06f;

    /// The paper city comes this much nearer when the board lies across before it.
    const float Closing = 2.9f;

    readonly Model _ground = new();
    readonly Node3D _behind = new();
    readonly Node3D _tallCards = new(), _wideCards = new();
    readonly Model _flyer = new() { Name = "Flyer", Casts = false };

    CityScenery(Content.CityLook look)
    {
        Scale = new(BoardGameTileView.TileWidth);
        _behind.Add(_flyer);
        var night = look.Aurora != null;
        Children =
        [
            new Light { Tag = "MainLight", Color = SKColor.Parse(look.Light), Strength = Sunlight },
            new Sky
            {
                Above = SKColor.Parse(look.Above), Below = SKColor.Parse(look.Below), Haze = SKColor.Parse(look.Haze), Night = night ? 1 : 0,
                Lantern = new(0, 1.6f, 0.9f), Pool = Vector2.Zero, Unit = BoardGameTileView.TileWidth,
            },
            _ground, _tallCards, _wideCards, _behind,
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

    /// Takes a while, so it works beside the main thread. Where nobody looks, the table stays bare.
    public static async Task<CityScenery> Build(Content.CityLook look, int? destinationTiles)
    {
        var scenery = new CityScenery(look);
        if (!Window.SomebodyLooks)
            return scenery;
        var colors = new Palette(look);
        var (texture, bodies, tall, wide) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(4096, 1024);
            var cutouts = new CutoutBuilder(atlas);
            var ground = new BoardGround(look, colors, cutouts, destinationTiles);
            var behind = new Backdrop(look, colors, cutouts);
            Mesh[] bodies = [ground.Mesh.Build(), behind.Flyer.Build(), .. behind.Parts.Select(part => part.Build())];
            return (atlas.ToTexture(), bodies, Cards.On(ground.Mesh, ground.TallCards), Cards.On(ground.Mesh, ground.WideCards));
        }));
        texture.Preload();
        scenery.PutUp(texture, bodies[0], bodies[1], bodies[2..], tall, wide);
        return scenery;
    }

    void PutUp(SceneTexture texture, Mesh ground, Mesh flyer, IEnumerable<Mesh> behind, Cards tall, Cards wide)
    {
        _ground.Mesh = ground;
        _ground.Texture = texture;
        _flyer.Mesh = flyer;
        _flyer.Texture = texture;
        _tallCards.AddAll(tall.Shade, new Model { Mesh = tall.Mesh, Texture = texture });
        _wideCards.AddAll(wide.Shade, new Model { Mesh = wide.Mesh, Texture = texture });
        foreach (var part in behind)
            _behind.Add(new Model { Mesh = part, Texture = texture, Casts = false });
    }

    protected override void FitWindow()
    {
        _tallCards.Active = !BoardCamera.IsWide;
        _wideCards.Active = BoardCamera.IsWide;
        _flyer.Active = BoardCamera.SeesSky;
    }

    public static void Face(Node3D behind)
    {
        if (Camera.Main is not { } camera)
            return;
        behind.Angles = new(0, Calc.Angles(camera.WorldRotation).Y, 0);
        var away = Vector3.Transform(Vector3.UnitZ, behind.Rotation);
        behind.Position = -away * (0.6f + Closing * away.X * away.X);
    }

    protected override void Arranged() => Face(_behind);

    protected override void Destroyed()
    {
        _ground.Texture?.Dispose();
        foreach (var model in FindAll<Model>())
            model.Mesh?.Dispose();
    }

    /// The cards on the lawn for one side of the board, and the shade that lies round everything while they stand there.
    sealed record Cards(Mesh Mesh, HeightMap Shade)
    {
        public static Cards On(MeshBuilder ground, MeshBuilder cards) => new(cards.Build(), new([ground, cards], 22, 22, BoardPlan.Table));
    }
}
