namespace Wendlow;

/// How a milestone stands in the list.
public enum MilestoneState
{
    Default = 0,
    Claimable = 1,
    Claimed = 2,
}
