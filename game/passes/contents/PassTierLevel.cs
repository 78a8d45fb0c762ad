namespace Wendlow;

/// One row of a grouped pass.
public sealed class PassTierLevel
{
    /// On top of the rows before it.
    public int TierGoal { get; set; } = 10;
}
