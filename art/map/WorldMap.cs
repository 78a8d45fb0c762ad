using Clipper2Lib;

namespace Workshop;

/// The outlines from which the game cuts its map of the world: seas in steps, continents, countries.
/// One unit is six degrees, x runs east and y north. Paths are written as whole thousandths, x and y in turn.
sealed class WorldMap
{
    const double East = 30, North = 24, South = -16;
    const int Digits = 4;

    /// Corners nearer to the line between their neighbours go. Shared borders lose the same ones, so no gap opens.
    const double Roughness = .02;

    /// Islands and countries that nobody could see or tap.
    const double LeastIsland = .007, LeastPiece = .004;

    const string Antarctica = "010";

    /// Colours for the countries; neighbours differ.
    const int Colors = 5;

    readonly PathD[] _borders;
    readonly List<Country> _countries = [];

    WorldMap(JsonElement topology)
    {
        _borders = [.. topology.GetProperty("arcs").EnumerateArray().Select(new Grid(topology.GetProperty("transform")).Border)];
        foreach (var country in topology.GetProperty("objects").GetProperty("countries").GetProperty("geometries").EnumerateArray())
            if (country.TryGetProperty("arcs", out var rings) && !(country.TryGetProperty("id", out var id) && id.GetString() == Antarctica))
                _countries.Add(Read(NumberOf(country), country.GetProperty("type").GetString() == "Polygon"
                    ? rings.EnumerateArray()
                    : rings.EnumerateArray().SelectMany(it => it.EnumerateArray())));
        _countries.Sort((a, b) => b.Area.CompareTo(a.Area));
    }

    public static Piece Outlines(Packages packages)
    {
        const string Package = "world-atlas";
        return new("world/outlines.json", $"{packages.Version(Package)} {Sources.Of("map")}",
            () => new WorldMap(JsonDocument.Parse(File.ReadAllBytes(packages.Find(Package, "countries-50m.json"))).RootElement).Write());
    }

    byte[] Write()
    {
        PathsD land = [.. Joined([.. _countries.SelectMany(it => it.Shape)]).Where(it => Math.Abs(Clipper.Area(it)) > LeastIsland)];
        var rough = Clipper.SimplifyPaths(land, .04);
        return JsonSerializer.SerializeToUtf8Bytes(new
        {
            Shelf = Numbers(Around(rough, .55, .03)),
            Shore = Numbers(Around(rough, .2, .02)),
            Land = Numbers(Around(land, .03, .026)),
            Countries = Colored().Select(it => new { it.Country.Number, it.Color, Paths = Numbers(Cut(it.Country)) }).Where(it => it.Paths.Length > 0),
        });
    }

    /// A little smaller than the country, which leaves a groove along the border.
    static PathsD Cut(Country country) =>
        [.. Clipper.InflatePaths(Joined(country.Shape), -.011, JoinType.Miter, EndType.Polygon, 2, Digits)
            .Where(it => Math.Abs(Clipper.Area(it)) > LeastPiece)];

    /// Whoever has the fewest colours left chooses first, and of those the largest.
    /// Of the colours that the fewest neighbours have, each takes its own favourite.
    IEnumerable<(Country Country, int Color)> Colored()
    {
        var taken = _borders.Select(_ => new bool[Colors]).ToArray();
        var waiting = _countries.ToList();
        while (waiting.Count > 0)
        {
            var country = waiting.MaxBy(it => Enumerable.Range(0, Colors).Count(color => it.Borders.Any(border => taken[border][color])))!;
            waiting.Remove(country);
            var color = Enumerable.Range(0, Colors)
                .MinBy(it => (country.Borders.Count(border => taken[border][it]), (it * 7 + country.Borders.Min()) % Colors));
            foreach (var border in country.Borders)
                taken[border][color] = true;
            yield return (country, color);
        }
    }

    /// In ISO 3166; 0 for lands that have none.
    static int NumberOf(JsonElement country) => country.TryGetProperty("id", out var id) && int.TryParse(id.GetString(), out var number) ? number : 0;

    Country Read(int isoNumber, IEnumerable<JsonElement> rings)
    {
        var borders = new HashSet<int>();
        var shape = new PathsD();
        foreach (var ring in rings)
        {
            var path = new PathD();
            // A border that is walked the other way is named by its complement.
            foreach (var number in ring.EnumerateArray().Select(it => it.GetInt32()))
            {
                borders.Add(number < 0 ? ~number : number);
                path.AddRange((number < 0 ? Enumerable.Reverse(_borders[~number]) : _borders[number]).Skip(path.Count > 0 ? 1 : 0));
            }
            if (path.Count > 3)
                shape.Add(Unrolled(path));
        }
        return new(isoNumber, OnSheet(shape), borders);
    }

    /// A coast that crosses the edge of the map goes on beyond it instead of jumping to the other side.
    static PathD Unrolled(PathD path)
    {
        for (var i = 1; i < path.Count; i++)
            path[i] = new(path[i].x + 2 * East * Math.Round((path[i - 1].x - path[i].x) / (2 * East)), path[i].y);
        return path;
    }

    /// What hangs over an edge comes in on the other side.
    static PathsD OnSheet(PathsD shape)
    {
        var bounds = Clipper.GetBounds(shape);
        if (bounds.left >= -East && bounds.right <= East)
            return shape;
        var sheet = new RectD(-East, South, East, North);
        return [.. new[] { -2 * East, 0, 2 * East }.SelectMany(by => Clipper.RectClip(sheet, Clipper.TranslatePaths(shape, by, 0), Digits))];
    }

    static PathsD Joined(PathsD paths) => Clipper.Union(paths, [], FillRule.EvenOdd, Digits);

    static PathsD Around(PathsD land, double by, double roughness) =>
        Clipper.SimplifyPaths(Clipper.InflatePaths(land, by, JoinType.Round, EndType.Polygon, 2, Digits), roughness);

    static int[][] Numbers(PathsD paths) => [.. paths.Select(Numbers)];

    /// Corners that fall together when rounded are one.
    static int[] Numbers(PathD path)
    {
        var points = path.Select(p => ((int)Math.Round(p.x * 1000), (int)Math.Round(p.y * 1000))).ToArray();
        return [.. points.Where((p, i) => p != points[(i + 1) % points.Length]).SelectMany(p => new[] { p.Item1, p.Item2 })];
    }

    sealed record Country(int Number, PathsD Shape, HashSet<int> Borders)
    {
        public double Area { get; } = Shape.Sum(path => Math.Abs(Clipper.Area(path)));
    }

    /// Borders are stored as steps on a fine grid of degrees.
    sealed class Grid(JsonElement transform)
    {
        readonly double[] _scale = Pair(transform.GetProperty("scale")), _origin = Pair(transform.GetProperty("translate"));

        public PathD Border(JsonElement steps)
        {
            int x = 0, y = 0;
            var path = new PathD();
            foreach (var step in steps.EnumerateArray())
            {
                x += step[0].GetInt32();
                y += step[1].GetInt32();
                path.Add(At(x * _scale[0] + _origin[0], y * _scale[1] + _origin[1]));
            }
            // A small island would shrink to a line.
            return path.Count <= 8 && path[0] == path[^1] ? path : Clipper.SimplifyPath(path, Roughness, false);
        }

        /// Miller's projection: shapes stay familiar, and the far north does not swell too much.
        static PointD At(double longitude, double latitude) =>
            new(longitude / 6, 1.25 * Math.Log(Math.Tan(Math.PI / 4 + .4 * double.DegreesToRadians(latitude))) * 180 / Math.PI / 6);

        static double[] Pair(JsonElement pair) => [.. pair.EnumerateArray().Select(it => it.GetDouble())];
    }
}
