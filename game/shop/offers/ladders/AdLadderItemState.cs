namespace Wendlow;

/// Where a step of the ladder of films stands.
public enum AdLadderItemState
{
    Locked,
    Unlocked,
    Claimed,
}
