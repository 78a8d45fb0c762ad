namespace Engine;

/// The cross-section of a card's edge. Its outer ring lies `Offset` outside the outline, its inner ring `Width` further in.
/// Each point of the profile is a share of the height, and a place between the inner ring (0) and the outer one (1).
public sealed record EdgeCut(float Offset, float Width, IReadOnlyList<Vector2> Profile);
