/*
 * Gives each kind of water an outline and a spot for the boat, both in board coordinates around
 * `Middle`. Running water is a band along a course function, still water is one or more ovals
 * joined into a single shape, and a kind without a case of its own gets the winding stream.
 */
namespace Wendlow;

/// The water that crosses a board, and where its boat lies.
static class Waters
{
    const float Middle = BoardPlan.WaterLine;

    /// <summary>
    /// Boat spots are mostly written out by hand, so a changed course needs a new spot. In `Loops`
    /// the sine at x = -1.55 is about -0.99, which puts the stream's middle at `Middle` - 0.57,
    /// where the boat lies.
    /// </summary>
    public static (Shape Outline, Vector2 Boat) Of(WaterKind kind) => kind switch
    {
        WaterKind.Canal => (Stream(0.62f, _ => Middle - 0.1f), new(-1.1f, Middle - 0.1f)),
        WaterKind.Loops => (Stream(0.56f, x => Middle - 0.15f + 0.42f * MathF.Sin(x * 2.3f + 2.1f)), new(-1.55f, Middle - 0.57f)),
        WaterKind.Strait => (Stream(1.2f, x => Middle - 0.15f - x * 0.1f), new(-1.1f, Middle)),
        WaterKind.Delta => (Shape.Joined([Stream(0.5f, x => Fork(x, 1)), Stream(0.5f, x => Fork(x, -1))]), new(-1.2f, Fork(-1.2f, 1))),
        WaterKind.Bay => (Shape.Joined([Shape.Oval(2.6f, 0.75f).Moved(-2.2f, Middle - 0.1f), Shape.Oval(1, 0.42f).Moved(0.5f, Middle - 0.3f)]),
            new(-1.3f, Middle)),
        WaterKind.Lake => (Shape.Joined([Shape.Oval(1.15f, 0.72f).Moved(-0.75f, Middle - 0.1f), Shape.Oval(0.9f, 0.45f).Moved(0.4f, Middle - 0.25f)]),
            new(-0.9f, Middle)),
        WaterKind.Ponds or WaterKind.Craters => (Shape.Joined([Pond(0.62f, -1.05f, 0), Pond(0.36f, 0.4f, -0.3f), Pond(0.3f, 1.6f, -0.2f)]),
            new(-1.05f, Middle)),
        _ => (Stream(0.82f, x => Middle - 0.42f * MathF.Sin(x * 1.15f + 0.5f)), new(-1.1f, -0.98f)),
    };

    /// <summary>
    /// The 65 points run from x = -4 to 4 in steps of 0.125.
    /// </summary>
    static Shape Stream(float width, Func<float, float> course) =>
        Shape.Band(width, Enumerable.Range(0, 65).Select(i => -4 + i * 0.125f).Select(x => new Vector2(x, course(x))));

    static Shape Pond(float radius, float x, float z) => Shape.Oval(radius * 1.15f, radius, 32).Moved(x, Middle + z);

    /// One course on the right, two on the left.
    static float Fork(float x, int side) => Middle - 0.15f + side * 0.5f / (1 + MathF.Exp(2.6f * (x + 0.2f)));
}
