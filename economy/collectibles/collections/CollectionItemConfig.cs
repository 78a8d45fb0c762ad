namespace Tallymar;

/// A set of item types that the game itself names.
public class CollectionItemConfig : ScriptableObjectItemConfig, ICollectionItemConfig
{
    /// Members one by one; those of the list follow them.
    public IReadOnlyList<ScriptableObjectItemConfig> SingleItemsToTrack { get; set; } = [];

    public BaseItemConfigList? ItemListToTrack { get; set; }

    public virtual IReadOnlyList<IItemFactory> ItemsToTrack => [.. SingleItemsToTrack, .. ItemListToTrack?.GetItems() ?? []];

    public override Type ItemTransactorType => typeof(TrackItemCollectionTransactor);

    /// The amount is counted from the members, whatever is asked for here.
    public override IEconomyItem Create(int amount) => new TrackItemCollectionCurrencyItem(TypeName);
}
