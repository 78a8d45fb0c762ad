namespace Wendlow;

/// Where a reward of a pass stands.
public enum PassTierItemState
{
    /// Not reached yet, or in a group that she does not own.
    Locked = 0,
    Unlocked = 1,
    Claimed = 2,

    /// Only views say this, of a cell without a reward.
    Empty = 3,
}
