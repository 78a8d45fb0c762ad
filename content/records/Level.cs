namespace Wendlow.Content;

/// The points at which a level is reached, and what it brings.
public sealed class Level(JsonEntry entry)
{
    public int Goal { get; } = entry.Whole("goal", 1);
    public IReadOnlyList<RewardLine> Rewards { get; } = entry.Rewards("rewards");
}
