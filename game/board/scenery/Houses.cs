/*
 * Turns a city's look and a house's number into a drawing with a size, a coloured picture and a
 * glow. The number picks style and colours from the look's lists and seeds the random sizes, so
 * the same look and number give the same house again. Both pictures run the same HousePainter
 * method with equal values, which keeps lit windows in place over the painted ones.
 */
namespace Wendlow;

/// Draws the houses of a skyline from a style and four colours.
static class Houses
{
    /// <summary>
    /// Sizes must suit the painter's method: Pagoda paints down to 95 without asking for its
    /// height, which is 96 here. A style that is missing here throws when a look names it.
    /// </summary>
    static readonly Dictionary<string, (Func<Chance, Vector2> Size, Action<HousePainter> Draw)> Styles = new()
    {
        ["mansard"] = (random => new(40 + random.Int(12), 74 + random.Int(20)), house => house.Mansard()),
        ["spire"] = (_ => new(30, 112), house => house.Spire()),
        ["flat"] = (random => new(40 + random.Int(12), 46 + random.Int(22)), house => house.Flat()),
        ["dome"] = (_ => new(54, 74), house => house.Dome()),
        ["minaret"] = (_ => new(18, 110), house => house.Minaret()),
        ["haveli"] = (random => new(46 + random.Int(10), 74 + random.Int(20)), house => house.Haveli()),
        ["terrace"] = (random => new(42 + random.Int(8), 66 + random.Int(8)), house => house.Terrace()),
        ["duka"] = (random => new(48 + random.Int(10), 56 + random.Int(10)), house => house.Duka()),
        ["tower"] = (random => new(40 + random.Int(12), 80 + random.Int(46)), house => house.Tower()),
        ["pagoda"] = (_ => new(50, 96), house => house.Pagoda()),
        ["cabin"] = (_ => new(52, 56), house => house.Cabin()),
        ["hillside"] = (random => new(76 + random.Int(8), 84 + random.Int(30)), house => house.Hillside()),
        ["skyscraper"] = (random => new(42, 112 + random.Int(30)), house => house.Skyscraper()),
        ["tenement"] = (random => new(44 + random.Int(8), 86 + random.Int(18)), house => house.Tenement()),
    };

    public static Drawing Draw(Content.HouseLook look, int number)
    {
        var (size, draw) = Styles[Nth(look.Styles)];
        var random = new Chance((uint)number + 3);
        // Asked twice: a single draw for both would change every skyline.
        var width = size(random).X;
        var height = size(random).Y;
        // Comes after both sizes, so another random call in a style's size would also change its
        // lit windows.
        var lit = random.Int(100);
        SKColor wall = SKColor.Parse(Nth(look.Walls)), roof = SKColor.Parse(Nth(look.Roofs));
        SKColor glass = SKColor.Parse(look.Glass), trim = SKColor.Parse(Nth(look.Trim));
        return new(width, height, Paint(false), Paint(true));

        // Lists repeat at their own lengths: number 5 takes entry 2 of three styles but entry 1 of
        // four walls. An empty list or a negative number can throw.
        string Nth(IReadOnlyList<string> list) => list[number % list.Count];

        // Makes a new painter for each run, so the row of lit windows starts afresh from `lit`.
        Action<SKCanvas> Paint(bool glow) => canvas =>
        {
            using var painter = new HousePainter(canvas, glow, width, height, wall, roof, glass, trim, lit);
            draw(painter);
        };
    }
}
