namespace Olvix;

/// Which score a ranking goes by.
public enum TopListPeriodType
{
    AllTime,
    Weekly,
    Monthly,
}
