/*
 * Saves an entry for each collection, but works out its amount from the members on every read.
 * AddFactory listens to the members through the economy, and a change in one of them sends the
 * collection's fresh item to the callback. `Init` with the economy must come before factories are
 * added or collections read.
 */
namespace Tallymar;

/// Counts what collections hold, and tells of them whenever one of their parts changes.
public sealed class TrackItemCollectionTransactor
    : UserDataItemTransactor<TrackItemCollectionCurrencyItem>, IEconomyDependentTransactor, IItemFactoryDependentTransactor, ISelfUpdatingTransactor
{
    /// <summary>
    /// By the collection's type name. The same delegate must be kept, as it is what gets
    /// unregistered later.
    /// </summary>
    readonly Dictionary<string, Action<IEconomyItem, IItemFactory>> _listeners = [];
    Economy _economy = null!;
    Action<IEconomyItem?, IItemFactory, int>? _onItemUpdated;

    public void Init(Economy economy) => _economy = economy;

    public void SetCallback(Action<IEconomyItem?, IItemFactory, int> onItemUpdated) => _onItemUpdated = onItemUpdated;

    public override IEconomyItem GetItem(IItemFactory itemFactory)
    {
        var entry = base.GetItem(itemFactory);
        // Overwrites whatever amount was stored: members with 2, 0 and 1 give 3. Only the claimed
        // mark lasts from the page.
        entry.Amount = itemFactory is ICollectionItemConfig collection ? _economy.GetItems(collection.ItemsToTrack).Sum(item => item.Amount) : 0;
        return entry;
    }

    public void AddFactory(IItemFactory factory)
    {
        // Adding a type again must not leave its old listener behind, or one change would be told
        // twice.
        RemoveFactory(factory);
        if (factory is not ICollectionItemConfig collection)
            return;
        // Reads `_onItemUpdated` when a member changes, so SetCallback may come after this.
        _listeners[factory.TypeName] = (_, _) => _onItemUpdated?.Invoke(GetItem(factory), factory, 0);
        foreach (var part in collection.ItemsToTrack)
            _economy.RegisterTypedItemUpdatedCallback(part, _listeners[factory.TypeName]);
    }

    public void RemoveFactory(IItemFactory factory)
    {
        if (factory is ICollectionItemConfig collection && _listeners.Remove(factory.TypeName, out var listener))
            foreach (var part in collection.ItemsToTrack)
                _economy.UnregisterTypedItemUpdatedCallback(part, listener);
    }
}
