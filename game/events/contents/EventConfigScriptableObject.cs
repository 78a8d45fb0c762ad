namespace Wendlow;

/// All events with their schedules. Each is an item type too, that of its points.
public sealed class EventConfigScriptableObject : BaseItemConfigList
{
    public IReadOnlyList<IFeature> FeatureSchedules { get; set; } = [];
    public IReadOnlyList<BaseGameEvent> EventContent { get; set; } = [];

    public override IEnumerable<IItemFactory> GetItems() => EventContent;

    public override IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => EventContent;
}
