namespace Wendlow;

/// All offers with their schedules. Each is an item type too, which counts its purchases.
public sealed class OfferConfigScriptableObject : BaseItemConfigList
{
    public IReadOnlyList<IFeature> FeatureSchedules { get; set; } = [];
    public IReadOnlyList<OfferFeatureContent> OfferContent { get; set; } = [];

    public override IEnumerable<IItemFactory> GetItems() => OfferContent;

    public override IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => OfferContent;
}
