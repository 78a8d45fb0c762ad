namespace Wendlow;

/// The bodies of all kinds of tiles, printed on one sheet. They serve every city.
sealed class TileBodies : IDisposable
{
    const int Sticker = 256;

    /// Stepping stones are smaller than tiles.
    const float StoneRadius = 0.21f, StoneHeight = 0.2f;

    /// So much of its colour is left to a locked tile; the rest is bare card.
    const float LockedShare = 0.4f;

    static readonly SKColor Bare = Hues.Hex(0xDAD8D6);

    readonly Atlas _atlas = new(2048, 2048);
    readonly Dictionary<string, TileBody> _bodies = [];

    public TileBodies(IEnumerable<Content.TileLook> looks)
    {
        foreach (var look in looks)
            _bodies[look.Type] = Body(look);
        Texture = _atlas.ToTexture();
    }

    public SceneTexture Texture { get; }

    /// Round a stepping stone whose question is answered.
    public Mesh Collar { get; } =
        new(() => new MeshBuilder().Slab(Shape.Disc(StoneRadius + 0.045f, 20), 0, StoneHeight - 0.03f, 0.02f, Hues.Gold, Hues.Gold));

    /// White, so that it takes any tint.
    public Mesh Pennant { get; } = new(() => new MeshBuilder().Add(new MeshBuilder()
        .Turned(6, SKColors.White, new(0.016f, 0), new(0.016f, 0.44f), new(0, 0.46f))
        .Add(new MeshBuilder().Slab(Shape.Of([new(0, 0.24f), new(0.26f, 0.34f), new(0, 0.44f)]), -0.01f, 0.01f, 0.004f, SKColors.White, SKColors.White)
            .Upright(), Vector3.Zero), Vector3.Zero, 0, Follow.Card));

    /// A kind without a look of its own is blank.
    public TileBody this[BoardGameTileType kind] => _bodies.GetValueOrDefault(kind.ToString()) ?? _bodies[nameof(BoardGameTileType.Empty)];

    public void Dispose()
    {
        Texture.Dispose();
        foreach (var mesh in _bodies.Values.SelectMany(body => new[] { body.Open, body.Locked }).Append(Collar).Append(Pennant))
            mesh.Dispose();
    }

    TileBody Body(Content.TileLook look)
    {
        var color = SKColor.Parse(look.Color);
        var (shape, height) = look.Type switch
        {
            nameof(BoardGameTileType.Landmark) => (Shape.Rounded(1, 1, 0.2f, 6), BoardPlan.Top),
            _ when look.Type.StartsWith("Landmark", StringComparison.Ordinal) => (Shape.Disc(StoneRadius, 20), StoneHeight),
            _ when look.Type.StartsWith("StarDestination", StringComparison.Ordinal) => (Shape.Disc(0.53f, 30), BoardPlan.Top),
            _ => (Shape.Rounded(1, 1, 0.2f, 6), BoardPlan.Top),
        };
        var sign = look.Picture == null ? null : Picture.Shipped(look.Picture);
        var pale = Calc.Blend(Bare, color, LockedShare);
        var open = _atlas.Body(() => Whole(
            Half(shape, height, color, sign == null ? null : canvas => CutoutBuilder.Sticker(canvas, sign, Sticker), rings: 3),
            Half(shape, height, color, canvas => canvas.Check(Sticker / 2f, Sticker / 2f, Sticker * 0.66f), rings: 1)));
        var locked = _atlas.Body(() => Whole(
            Half(shape, height, pale, canvas => StickLocked(canvas, sign), rings: 3),
            Half(shape, height, pale, null, rings: 1)));
        return new(open, locked, sign);
    }

    /// Two halves, back to back: a tile can lie on either side.
    static MeshBuilder Whole(MeshBuilder up, MeshBuilder down) =>
        new MeshBuilder().Add(up, Matrix4x4.Identity).Add(down, Matrix4x4.CreateRotationZ(MathF.PI));

    MeshBuilder Half(Shape shape, float height, SKColor color, Action<SKCanvas>? picture, int rings)
    {
        var top = height / 2;
        var half = new MeshBuilder().Slab(shape, 0, top, 0.055f, color, color.Deep(0.78f), rings: rings);
        var size = shape.Bounds.Max.X;
        if (picture == null)
            return half.Slab(Shape.Disc(size * 0.4f).Without(Shape.Disc(size * 0.3f)), top, top + 0.004f, 0, color.Deep(0.9f), color, foot: false);
        // The face has the tile's own colour, so that only its picture is seen to turn to the viewer.
        var cell = _atlas.Add(Sticker, Sticker, color, picture);
        var face = new MeshBuilder().Slab(Shape.Disc(size * 0.88f, 24), 0, 0.002f, 0, SKColors.White, SKColors.White,
            print: p => cell.At(p.X / size * 0.52f + 0.5f, 0.5f - p.Y / size * 0.52f), foot: false);
        return half.Add(face, new Vector3(0, top + 0.002f, 0), 0, Follow.Disc);
    }

    /// A padlock, behind which the tile's own picture can be guessed.
    static void StickLocked(SKCanvas canvas, Picture? sign)
    {
        using var faint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * LockedShare)) };
        canvas.SaveLayer(faint);
        if (sign != null)
            CutoutBuilder.Sticker(canvas, sign, Sticker);
        canvas.Restore();
        CutoutBuilder.Sticker(canvas, Picture.Shipped("locked"), Sticker, fill: 0.68f);
    }
}

sealed record TileBody(Mesh Open, Mesh Locked, Picture? Sign);
