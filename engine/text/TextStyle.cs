namespace Engine;

/// How letters look. A rim makes them readable on colour and over the scene.
public sealed record TextStyle(string Font, float Size, SKColor Color)
{
    /// From line to line, as a share of the size.
    public const float LineStep = 1.16f;

    /// A line whose capitals stand in the middle of its height has its baseline so far below the middle.
    public const float Capitals = 0.3f;

    /// Width and drop of the rim, as shares of the size.
    public const float RimWidth = 0.17f, RimDrop = 0.035f;

    public int Weight { get; init; } = 600;
    public SKColor? Rim { get; init; }
}
