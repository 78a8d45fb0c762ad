namespace Wendlow;

/// A face of the die, and its picture.
public sealed record LuckyDiceData(int Number, Picture Sprite)
{
    const int Side = 200;

    /// The pips of each face, as places in three rows of three.
    static readonly int[][] Pips = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

    public static LuckyDiceData[] AllFaces() => [.. Pips.Select((pips, i) => new LuckyDiceData(i + 1, Picture.Drawn(Side, Side, it => Draw(it, pips))))];

    static void Draw(SKCanvas canvas, int[] pips)
    {
        canvas.Box(new(0, 0, Side, Side), 44, Hues.Gold.Deep());
        canvas.Box(new(0, 0, Side, Side - 12), 44, Hues.Gold);
        foreach (var pip in pips)
            canvas.Disc(50 + pip % 3 * 50, 46 + pip / 3 * 48, 18, Hues.Ink);
    }
}
