namespace Wendlow;

/// Where things stand on the lawn for a player at one side of the board. A card hides the ground behind it for half as much again as it is high,
/// so each side has places of its own, from which nothing reaches the sign of a tile. Lengths are widths of a tile.
/// `Shoulder` is how high the figure on the round stand may be, not counting a spire, and `Breadth` how wide.
public sealed record BoardSeating(Vector2 Ahead, float Shoulder, float Breadth, IReadOnlyList<(float X, float Z, float Height)> Cards)
{
    /// A broad card is made smaller until it is no wider than this many times the height of its place.
    public const float Broadest = 1.15f;

    /// The figure stands at the front of the round stand, where it may be higher.
    const float Forward = 0.5f;

    static readonly BoardSeating ShortSide = new(Vector2.UnitY, 2.2f, 2.9f,
    [
        (-1.5f, 2.8f, 1.3f), (1.4f, 3.3f, 1), (1.95f, 1.15f, 0.95f), (-1.85f, 0.3f, 0.95f), (-2.15f, 3.85f, 0.7f),
        (-0.55f, 3.8f, 0.72f), (0.5f, 3.85f, 0.68f), (2.1f, -2.35f, 0.62f),
    ]);

    static readonly BoardSeating LongSide = new(Vector2.UnitX, 2.05f, 2.2f,
    [
        (0.8f, 3.55f, 1.3f), (-0.95f, 3.7f, 1.05f), (-2, 0.45f, 0.95f), (0.15f, -2.75f, 0.9f), (-2.15f, 4.15f, 0.72f),
        (-2.05f, 3.1f, 0.68f), (1.8f, -0.15f, 0.68f), (1.3f, -3.6f, 0.56f),
    ]);

    static readonly BoardSeating FarShortSide = new(Vector2.UnitY, 1.6f, 2.4f,
    [
        (-1.45f, 0.85f, 1.1f), (1.45f, 0.85f, 1.1f), (1.55f, -0.45f, 0.85f), (-0.6f, -2.95f, 0.75f), (-1, 2.45f, 0.7f),
        (1, 2.45f, 0.7f), (-1.8f, -0.2f, 0.68f), (1.45f, -2.3f, 0.62f),
    ]);

    static readonly BoardSeating FarLongSide = new(Vector2.UnitX, 1.6f, 2.4f,
    [
        (0.5f, -0.15f, 1.2f), (-0.45f, 2.95f, 1), (-0.9f, -2.6f, 0.95f), (-1.6f, 0.15f, 0.85f), (0.55f, 2.75f, 0.6f),
        (-1.5f, 2.2f, 0.7f), (1.1f, -2.2f, 0.65f), (-1.85f, 1.2f, 0.55f),
    ]);

    /// Where the landmark, or a far place's souvenir, has its foot.
    public Vector2 Figure => BoardPlan.Landmark - Ahead * Forward;

    public static BoardSeating Of(bool destination, bool wide) => destination ? wide ? FarLongSide : FarShortSide : wide ? LongSide : ShortSide;
}
