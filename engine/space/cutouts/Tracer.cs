namespace Engine;

/// Walks round what is solid in a picture. Corners of pixels are joined where the way goes straight on.
static class Tracer
{
    static readonly (int X, int Y)[] Steps = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    /// Outer outlines run with positive area, holes the other way.
    public static List<List<Vector2>> Outlines(int width, int height, Func<int, int, bool> solid)
    {
        var inside = new bool[(width + 2) * (height + 2)];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                inside[(y + 1) * (width + 2) + x + 1] = solid(x, y);
        var ways = Ways(width, height, inside);
        var outlines = new List<List<Vector2>>();
        for (var start = 0; start < ways.Length; start++)
            while (ways[start] != 0)
                outlines.Add(Walk(ways, width + 1, start));
        return outlines;
    }

    /// For each corner the directions in which an edge leaves it.
    static byte[] Ways(int width, int height, bool[] inside)
    {
        var ways = new byte[(width + 1) * (height + 1)];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = (y + 1) * (width + 2) + x + 1;
                if (!inside[at])
                    continue;
                var corner = y * (width + 1) + x;
                if (!inside[at - width - 2])
                    ways[corner] |= 1;
                if (!inside[at + 1])
                    ways[corner + 1] |= 2;
                if (!inside[at + width + 2])
                    ways[corner + width + 2] |= 4;
                if (!inside[at - 1])
                    ways[corner + width + 1] |= 8;
            }
        return ways;
    }

    static List<Vector2> Walk(byte[] ways, int row, int at)
    {
        var outline = new List<Vector2>();
        var before = -1;
        while (ways[at] != 0)
        {
            var way = Next(ways[at], before);
            ways[at] &= (byte)~(1 << way);
            if (way != before)
                outline.Add(new(at % row, at / row));
            before = way;
            at += Steps[way].X + Steps[way].Y * row;
        }
        return outline;
    }

    /// Where two pieces touch at a corner, each keeps to its own.
    static int Next(byte ways, int before)
    {
        if (before >= 0 && (ways & 1 << (before + 1) % 4) != 0)
            return (before + 1) % 4;
        return BitOperations.TrailingZeroCount(ways);
    }
}
