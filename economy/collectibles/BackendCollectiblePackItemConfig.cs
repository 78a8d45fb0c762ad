namespace Tallymar;

/// A set of cards as the service describes it, and what the full set is worth.
public sealed class BackendCollectiblePackItemConfig : ScriptableObjectItemConfig, ICollectionItemConfig
{
    public BackendCollectiblePackItemConfig(long id) => TypeName = $"pack_{id}";

    public IReadOnlyList<BackendCollectibleItemConfig> IncludedItems { get; init; } = [];
    public IReadOnlyList<BundleLineItem> Rewards { get; init; } = [];

    public IReadOnlyList<IItemFactory> ItemsToTrack => IncludedItems;

    public override Type ItemTransactorType => typeof(TrackItemCollectionTransactor);

    public override IEconomyItem Create(int amount) => new TrackItemCollectionCurrencyItem(TypeName);
}
