namespace Wendlow;

/// The bodies of all kinds of tiles, printed on one sheet. They serve every city.
sealed class TileBodies : IDisposable
{
    const int Sticker = 256;

    /// Stepping stones are this much smaller than tiles.
    const float StoneRadius = 0.21f, StoneHeight = 0.2f;

    readonly Atlas _atlas = new(2048, 1536);
    readonly Dictionary<string, Mesh> _meshes = [];

    public TileBodies(IEnumerable<Content.TileLook> looks)
    {
        foreach (var look in looks)
            _meshes[look.Type] = Body(look).Build();
        Texture = _atlas.ToTexture();
    }

    public SceneTexture Texture { get; }

    public Mesh this[string type] => _meshes[type];

    public void Dispose()
    {
        Texture.Dispose();
        foreach (var mesh in _meshes.Values)
            mesh.Dispose();
    }

    MeshBuilder Body(Content.TileLook look)
    {
        var color = SKColor.Parse(look.Color);
        var (shape, height) = look.Type switch
        {
            nameof(BoardGameTileType.Landmark) => (Shape.Rounded(1, 1, 0.2f, 6), BoardPlan.Top),
            _ when look.Type.StartsWith("Landmark", StringComparison.Ordinal) => (Shape.Disc(StoneRadius, 20), StoneHeight),
            _ when look.Type.StartsWith("StarDestination", StringComparison.Ordinal) => (Shape.Disc(0.53f, 30), BoardPlan.Top),
            _ => (Shape.Rounded(1, 1, 0.2f, 6), BoardPlan.Top),
        };
        // Two halves, back to back: a tile can lie on either side.
        var up = Half(shape, height, color, look.Picture, rings: 3);
        var down = Half(shape, height, color, "done", rings: 1);
        return new MeshBuilder().Add(up, Matrix4x4.Identity).Add(down, Matrix4x4.CreateRotationZ(MathF.PI));
    }

    MeshBuilder Half(Shape shape, float height, SKColor color, string? picture, int rings)
    {
        var top = height / 2;
        var half = new MeshBuilder().Slab(shape, 0, top, 0.055f, color, color.Deep(0.78f), rings: rings);
        var size = shape.Bounds.Max.X;
        if (picture == null)
            return half.Slab(Shape.Disc(size * 0.4f).Without(Shape.Disc(size * 0.3f)), top, top + 0.004f, 0, color.Deep(0.9f), color, foot: false);
        // The face has the tile's own colour, so that only its picture is seen to turn to the viewer.
        var cell = _atlas.Add(Sticker, Sticker, color, canvas => Stick(canvas, picture));
        var face = new MeshBuilder().Slab(Shape.Disc(size * 0.88f, 24), 0, 0.002f, 0, SKColors.White, SKColors.White,
            print: p => cell.At(p.X / size * 0.52f + 0.5f, 0.5f - p.Y / size * 0.52f), foot: false);
        return half.Add(face, new Vector3(0, top + 0.002f, 0), 0, Follow.Disc);
    }

    static void Stick(SKCanvas canvas, string picture)
    {
        if (picture == "done")
            canvas.Check(Sticker / 2f, Sticker / 2f, Sticker * 0.66f);
        else
            CutoutBuilder.Sticker(canvas, Picture.Shipped(picture), Sticker);
    }
}
