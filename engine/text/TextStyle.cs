namespace Engine;

/// How letters look. A rim makes them readable on colour and over the scene.
public sealed record TextStyle(string Font, float Size, SKColor Color)
{
    /// From line to line, as a share of the size.
    public const float LineStep = 1.16f;

    /// A line whose capitals stand in the middle of its height has its baseline so far below the middle, as a share of the size.
    public const float Capitals = 0.3f;

    public int Weight { get; init; } = 600;
    public SKColor? Rim { get; init; }

    /// As a share of the size, like the rim's drop.
    public float RimWidth { get; init; } = 0.17f;
    public float RimDrop { get; init; } = 0.035f;

    public SKColor? OuterRim { get; init; }

    public SKColor? Shadow { get; init; }

    /// The letters run from `Color` at their top to this colour at their feet.
    public SKColor? Feet { get; init; }
    public bool Strike { get; init; }

    /// The same letters in the same places, whatever their colours.
    internal bool Fits(TextStyle other) => (Font, Size, Weight) == (other.Font, other.Size, other.Weight);
}
