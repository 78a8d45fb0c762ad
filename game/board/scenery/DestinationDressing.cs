namespace Wendlow;

/// What the service says a special destination looks like: its ground, board and sky, and what hangs in its air.
sealed class DestinationDressing : Node3D
{
    readonly Node3D _behind = new();

    public DestinationDressing(SpecialDestinationConfig place, Content.CityLook look, BackgroundImageCache imageCache)
    {
        Scale = new(BoardGameTileView.TileWidth);
        Add(_behind);
        if (Print("ground_texture", repeats: true) is { } ground)
            Add(PrintedSheet.OverTable("Ground", ground));
        if (Print("board_texture", repeats: true) is { } board)
            Add(PrintedSheet.Spread("Board", BoardGround.Soil(look), BoardPlan.Lawn, board));
        if (Print("skybox_texture") is { } sky)
            _behind.Add(new PrintedSheet("Sky", new MeshBuilder().Add(Lit(Shape.Rounded(60, 20, 0.1f), true), new Vector3(0, 9, Backdrop.Far - 0.05f)), sky));
        AddAir("Fog", Fog, Print("fog_texture"), Color("fog_color"));
        AddAir("Particles", Flakes, Print("particles_texture"), Color("particles_color"));

        SceneTexture? Print(string key, bool repeats = false) =>
            imageCache.GetSprite(place.ImageOptions.GetValueOrDefault(key)) is { } picture ? SceneTexture.Of(picture, repeats) : null;
        SKColor? Color(string key) => place.MiscOptions.GetValueOrDefault(key).ToHtmlColor();
    }

    protected override void Arranged() => CityScenery.Face(_behind);

    /// Nothing hangs in the air unless the place has a picture or a colour for it. It is flat, so it turns with the viewer.
    void AddAir(string name, Func<bool, MeshBuilder> body, SceneTexture? print, SKColor? color)
    {
        if (print != null || color != null)
            _behind.Add(new PrintedSheet(name, body(print != null), print, tint: color));
    }

    /// A few banks of all sizes that drift behind the hedge, which hides their feet.
    static MeshBuilder Fog(bool printed)
    {
        var random = new Chance(9);
        var fog = new MeshBuilder();
        for (var x = -17f; x < 17; x += random.Float(4.5f, 9))
        {
            var reach = random.Int(2, 5);
            var puffs = Enumerable.Range(-reach, reach * 2 + 1)
                .Select(k => Shape.Disc(random.Float(0.3f, 0.5f) * (1 - 0.5f * Math.Abs(k) / reach), 18).Moved(k * 0.4f, 0));
            fog.Add(Lit(Shape.Joined(puffs), printed), new Vector3(x, BoardPlan.Table + random.Float(0.45f, 0.65f), 9.2f), 0, Follow.Cloud);
        }
        return fog;
    }

    /// They fall by themselves, between the board and the paper city: over the tiles they would look like dirt.
    static MeshBuilder Flakes(bool printed)
    {
        var random = new Chance(5);
        var flakes = new MeshBuilder();
        for (var i = 0; i < 130; i++)
            flakes.Add(Lit(Shape.Disc(random.Float(0.014f, 0.03f) * (printed ? 1.7f : 1), 9), printed),
                new Vector3(random.Float(-13, 13), random.Float(0, 9), random.Float(7.6f, 8.4f)), 0, Follow.Flake);
        return flakes;
    }

    /// Stands upright and shines by itself; a print fills it.
    static MeshBuilder Lit(Shape outline, bool printed)
    {
        var white = Palette.Lit(SKColors.White);
        var half = Vector2.Max(outline.Bounds.Max, -outline.Bounds.Min);
        Func<Vector2, Vector2>? print = printed ? point => new Vector2(point.X, -point.Y) / half * 0.49f + new Vector2(0.5f) : null;
        return new MeshBuilder().Slab(outline, 0, 0.004f, 0, white, white, print: print, foot: false).Upright();
    }
}
