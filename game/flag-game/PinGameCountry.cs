namespace Wendlow;

/// A country whose flag can be placed. `Code` is the key of its name.
public sealed record PinGameCountry(string Id, string Code, Picture? Flag, SKColor MaskColor)
{
    /// Its middle on the map: 0 is left or bottom, 1 right or top.
    public Vector2 UvPos { get; init; }

    /// Its glow is full up to the first share of the radius and gone at the second.
    public float Edge1 { get; init; } = 0.6f;
    public float Edge2 { get; init; } = 1;

    /// The radius of the glow, in tenths of the map's width.
    public float Size { get; init; } = 1;
}
