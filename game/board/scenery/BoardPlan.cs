namespace Wendlow;

/// Where everything on a board has its place. Lengths are widths of a tile; the same for all cities.
public static class BoardPlan
{
    /// From one tile to the next.
    public const float Step = 1.06f;

    /// Heights of a tile's top, of the lawn inside the loop, and of the table.
    public const float Top = 0.26f, Lawn = 0.14f, Table = -0.46f;

    const int Columns = 7, Rows = 11;

    /// Half the distance between opposite rows.
    public static readonly Vector2 City = new Vector2(Columns - 1, Rows - 1) / 2 * Step;
    public static readonly Vector2 Destination = new(2.95f, 4.45f);

    /// Where the landmark stands.
    public static readonly Vector2 Landmark = new(0, 1.45f);

    /// Places and heights of the cards are the same for every city: large ones behind, small ones in front.
    public static readonly (float X, float Z, float Height)[] Cards =
    [
        (-1.55f, 3.2f, 1.55f), (1.25f, 3.6f, 1.7f), (1.85f, 1.5f, 1.15f), (-1.85f, 0.45f, 1), (-2.05f, 4.05f, 1.05f),
        (-0.35f, 4.1f, 1.15f), (2.1f, 4.05f, 0.9f), (2.1f, -2.35f, 0.62f), (-1.1f, -0.98f, 0.55f),
    ];

    /// The stepping stones lead over the river to the landmark.
    static readonly Vector2[] Stones = [new(2.05f, -3.1f), new(1.6f, -2.2f), new(0.75f, -1.75f), new(0.05f, -1.1f), new(0.25f, -0.35f), new(0, 0.2f)];

    /// Clockwise from the near left corner, so that the first steps lead into the picture.
    public static IReadOnlyList<Vector2> CityTiles { get; } = [.. Loop()];

    /// Where the river flows, from left to right.
    public static float River(float x) => -1.15f - 0.42f * MathF.Sin(x * 1.15f + 0.5f);

    public static IReadOnlyList<Vector2> LandmarkTiles(int count) => Along(count, Smooth(Stones));

    public static IReadOnlyList<Vector2> DestinationTiles(int count)
    {
        var oval = Enumerable.Range(0, 721).Select(i => i * MathF.Tau / 720)
            .Select(a => new Vector2(-Destination.X * MathF.Sin(a), -Destination.Y * MathF.Cos(a)));
        return [.. Along(count + 1, [.. oval]).Take(count)];
    }

    static IEnumerable<Vector2> Loop()
    {
        for (var i = 0; i < Rows - 1; i++)
            yield return new(-City.X, -City.Y + i * Step);
        for (var i = 0; i < Columns - 1; i++)
            yield return new(-City.X + i * Step, City.Y);
        for (var i = 0; i < Rows - 1; i++)
            yield return new(City.X, City.Y - i * Step);
        for (var i = 0; i < Columns - 1; i++)
            yield return new(City.X - i * Step, -City.Y);
    }

    /// Points at equal distances on a line.
    static Vector2[] Along(int count, IReadOnlyList<Vector2> line)
    {
        var length = line.Zip(line.Skip(1), Vector2.Distance).Sum();
        var points = new List<Vector2>();
        var gone = 0f;
        for (var i = 0; i < line.Count && points.Count < count; i++)
        {
            if (i > 0)
                gone += Vector2.Distance(line[i - 1], line[i]);
            if (gone >= length * points.Count / (count - 1) - 0.01f)
                points.Add(line[i]);
        }
        return [.. points];
    }

    static List<Vector2> Smooth(Vector2[] corners)
    {
        var line = new List<Vector2>();
        for (var i = 0; i + 1 < corners.Length; i++)
            for (var k = 0; k < 20; k++)
                line.Add(Between(corners[Math.Max(i - 1, 0)], corners[i], corners[i + 1], corners[Math.Min(i + 2, corners.Length - 1)], k / 20f));
        line.Add(corners[^1]);
        return line;
    }

    static Vector2 Between(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
}
