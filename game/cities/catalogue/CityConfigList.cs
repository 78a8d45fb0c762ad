namespace Wendlow;

/// Cities that were put in order by hand, as a step of a path. The player's own path begins with a `RemoteCityConfigList`.
public sealed class CityConfigList : IBranchingProgressionStep
{
    public IReadOnlyList<CityConfig> CityConfigs { get; set; } = [];

    public IReadOnlyList<IProgressionStep> ChildSteps() => CityConfigs;

    public int ChildCount() => CityConfigs.Count;
}
