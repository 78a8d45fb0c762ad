namespace Wendlow;

/// One row of a grouped pass.
public sealed class PassTierLevel
{
    /// The points that this row asks on top of those before it.
    public int TierGoal { get; set; } = 10;
}
