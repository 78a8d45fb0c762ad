namespace Engine;

/// What flies out of a burst, and how. Lengths are canvas units, times seconds; of two numbers every piece gets one in between.
public sealed record Burst
{
    /// Each piece is one of these; without any it is a spark in one of the colours, or a bit of paper when it tumbles.
    public IReadOnlyList<Picture> Pictures { get; init; } = [];
    public IReadOnlyList<SKColor> Colors { get; init; } = [SKColors.White];

    /// So many at once, and so many a second for as long as it goes on.
    public int Count { get; init; }
    public float Rate { get; init; }
    public float Lasts { get; init; }

    public (float Least, float Most) Life { get; init; } = (1, 2);
    public (float Least, float Most) Size { get; init; } = (20, 40);
    public (float Least, float Most) Speed { get; init; } = (300, 600);

    /// Degrees a second.
    public (float Least, float Most) Spin { get; init; } = (-180, 180);

    /// Degrees, 0 is right and 90 up; the pieces spread to both sides of it.
    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 360;

    /// Pulls down, and slows: 1 leaves about a third of the speed after a second.
    public float Gravity { get; init; }
    public float Drag { get; init; }

    public bool Tumbles { get; init; }
}
