namespace Wendlow;

/// The milestones that the service has told of.
public sealed class MilestonesList : BaseItemConfigList
{
    /// The templates: each milestone gets a look made from each of them.
    public IReadOnlyList<ItemVisualConfig> Visuals { get; set; } = [];

    public IReadOnlyList<MilestoneItemConfig> MilestoneConfigs { get; private set; } = [];

    public void Init(IReadOnlyList<MilestoneBackendData>? dataList)
    {
        if (dataList is not { Count: > 0 })
            Log.Warning("MilestonesList initialized with empty data list.");
        MilestoneConfigs = [.. (dataList ?? []).Select(data => new MilestoneItemConfig(data, Visuals))];
    }

    public override IEnumerable<IItemFactory> GetItems() => MilestoneConfigs;

    public override IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => MilestoneConfigs;
}
