namespace Wendlow.Content;

/// The points at which a level is reached, and what it brings.
public sealed class Level(Row row)
{
    public int Goal { get; } = row.Whole("goal", 1);
    public IReadOnlyList<RewardLine> Rewards { get; } = row.Rewards("rewards");
}
