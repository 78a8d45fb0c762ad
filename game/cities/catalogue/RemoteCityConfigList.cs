namespace Wendlow;

/// The cities that the service has ready, in the order of the journey: the root of `WendlowManager.Progression`.
public sealed class RemoteCityConfigList(IReadOnlyList<CityConfig> cityConfigs) : IBranchingProgressionStep
{
    public IReadOnlyList<CityConfig> CityConfigs => cityConfigs;

    public IReadOnlyList<IProgressionStep> ChildSteps() => cityConfigs;

    public int ChildCount() => cityConfigs.Count;
}
