namespace Wendlow;

/// The die, and its six sisters on which one number shines.
sealed class DieBodies : IDisposable
{
    const int Face = 110;
    static readonly SKColor Ivory = Hues.Hex(0xFFFCF4), Red = Hues.Hex(0xE84A3C);

    /// Left or right, up or down, for each number.
    static readonly Vector2[][] Pips =
    [
        [Vector2.Zero],
        [new(-1, -1), new(1, 1)],
        [new(-1, -1), Vector2.Zero, new(1, 1)],
        [new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)],
        [new(-1, -1), new(1, -1), Vector2.Zero, new(-1, 1), new(1, 1)],
        [new(-1, -1), new(-1, 0), new(-1, 1), new(1, -1), new(1, 0), new(1, 1)],
    ];

    /// The numbers right, on top, behind, left, below and in front. Opposite ones add up to seven.
    static readonly int[] Sides = [3, 5, 6, 4, 2, 1];

    readonly Dictionary<int, (Mesh Mesh, SceneTexture Texture)> _made = [];

    /// 0 for the ordinary die.
    public (Mesh Mesh, SceneTexture Texture) this[int lucky]
    {
        get
        {
            if (!_made.TryGetValue(lucky, out var die))
                _made[lucky] = die = Make(lucky);
            return die;
        }
    }

    public void Dispose()
    {
        foreach (var (mesh, texture) in _made.Values)
        {
            mesh.Dispose();
            texture.Dispose();
        }
    }

    static (Mesh, SceneTexture) Make(int lucky)
    {
        var atlas = new Atlas(3 * (Face + 8), 2 * (Face + 8));
        Cell[] faces = [.. Sides.Select(number => atlas.Add(Face, Face, Ivory, canvas => Draw(canvas, number, number == lucky)))];
        return (new(() => new MeshBuilder().Cube(BoardGameDice.Size, BoardGameDice.Size * 0.2f, faces)), atlas.ToTexture());
    }

    static void Draw(SKCanvas canvas, int number, bool lucky)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var radius = number == 1 ? 17 : 11.5f;
        foreach (var pip in Pips[number - 1])
        {
            var place = new Vector2(Face / 2f) + pip * 27;
            paint.Color = lucky ? Hues.Gold : number == 1 ? Red : Hues.Ink;
            canvas.DrawCircle(place.X, place.Y, radius, paint);
            // The hollow catches light below.
            paint.Color = new(255, 255, 255, 70);
            canvas.DrawCircle(place.X + radius * 0.25f, place.Y + radius * 0.3f, radius * 0.55f, paint);
        }
    }
}
