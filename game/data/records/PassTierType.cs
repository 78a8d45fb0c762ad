namespace Wendlow;

/// Which rewards of a pass are open: the free ones, the golden ones too, or all.
public enum PassTierType
{
    Free = 0,
    Tier1 = 1,
    Tier2 = 2,
}
