namespace Wendlow;

/// Where everything on a board has its place. Lengths are widths of a tile; the same for all cities.
public static class BoardPlan
{
    /// From one tile to the next.
    public const float Step = 1.06f;

    /// Heights of a tile's top, of the lawn inside the loop, and of the table.
    public const float Top = 0.26f, Lawn = 0.14f, Table = -0.46f;

    /// Every board's water lies along this line from left to right, and no farther from it than `WaterReach`.
    public const float WaterLine = -1.15f, WaterReach = 1.05f;

    const int Columns = 7, Rows = 11;

    /// Half the distance between opposite rows.
    public static readonly Vector2 City = new Vector2(Columns - 1, Rows - 1) / 2 * Step;
    public static readonly Vector2 Destination = new(2.95f, 4.45f);

    /// The middle of the landmark's round stand.
    public static readonly Vector2 Landmark = new(0, 1.45f);

    /// Where the piles of cards lie, each a few degrees askew.
    public static readonly (float X, float Z, float Yaw) QuestionPile = (-1.82f, -3.86f, 3), ChancePile = (-0.74f, -3.88f, -2), DailyPile = (0.34f, -3.86f, 1),
        LandmarkPile = (1.12f, -0.2f, -3), DestinationPile = (0.75f, -2.95f, 4);

    public static readonly (float X, float Z, float Yaw) Wheel = (-1.6f, -2.6f, 20), Briefcase = (2.1f, -4.2f, -6);

    /// How much further the wheel of fortune turns to a player at the long side of the board.
    public const float WheelToLongSide = 50;

    /// The stepping stones lead over the water to the landmark.
    static readonly Vector2[] Stones = [new(2.05f, -3.1f), new(1.6f, -2.2f), new(0.75f, -1.75f), new(0.05f, -1.1f), new(0.25f, -0.4f), new(0, 0.05f)];

    /// Clockwise from the near left corner, so that the first steps lead into the picture.
    public static IReadOnlyList<Vector2> CityTiles { get; } = [.. Loop()];

    /// In the board's units.
    public static Spline LandmarkWay() => Spline.Through([.. Stones.Select(stone => new Vector3(stone.X, 0, stone.Y) * BoardGameTileView.TileWidth)]);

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
}
