namespace Tallymar;

/// Counts what collections hold, and tells of them whenever one of their members changes.
public class TrackItemCollectionTransactor
    : UserDataItemTransactor<TrackItemCollectionCurrencyItem>, IEconomyDependentTransactor, IItemFactoryDependentTransactor, ISelfUpdatingTransactor
{
    readonly Dictionary<string, (IReadOnlyList<IItemFactory> Members, Action<IEconomyItem, IItemFactory> Callback)> _followed = [];
    Economy _economy = null!;
    Action<IEconomyItem?, IItemFactory, int>? _onItemUpdated;

    public void Init(Economy economy) => _economy = economy;

    /// What is stored of retired packs goes to their successors here, once in a run.
    public void Init(IEnumerable<IItemFactory> factories)
    {
        foreach (var factory in factories)
        {
            AddFactory(factory);
            if (factory is ICollectiblePackItemConfig pack)
                Migrate(pack);
        }
    }

    public void SetCallback(Action<IEconomyItem?, IItemFactory, int> onItemUpdated) => _onItemUpdated = onItemUpdated;

    /// Its amount is the sum of the members' balances, spare copies included.
    public override IEconomyItem GetItem(IItemFactory itemFactory)
    {
        var entry = base.GetItem(itemFactory);
        var tracked = itemFactory is ICollectionItemConfig collection ? _economy.GetItems(collection.ItemsToTrack) : [];
        entry.Amount = Amounts.Saturate(tracked.Sum(it => (long)it.Amount));
        return entry;
    }

    public void AddFactory(IItemFactory factory)
    {
        RemoveFactory(factory);
        if (factory is not ICollectionItemConfig { ItemsToTrack: var members })
            return;
        Action<IEconomyItem, IItemFactory> callback = (_, _) => _onItemUpdated?.Invoke(GetItem(factory), factory, 0);
        _followed[factory.TypeName] = (members, callback);
        foreach (var member in members)
            _economy.RegisterTypedItemUpdatedCallback(member, callback);
    }

    public void RemoveFactory(IItemFactory factory)
    {
        if (_followed.Remove(factory.TypeName, out var followed))
            foreach (var member in followed.Members)
                _economy.UnregisterTypedItemUpdatedCallback(member, followed.Callback);
    }

    void Migrate(ICollectiblePackItemConfig pack)
    {
        while (pack.MigrationTypeName != pack.TypeName && Data.Find(pack.MigrationTypeName) is { } retired)
            if (Data.Find(pack.TypeName) is { } successor)
            {
                // A reward that was paid under either name is not paid again.
                successor.IsClaimed |= retired.IsClaimed;
                Data.Remove(retired);
            }
            else
                Data.Rename(retired, pack.TypeName);
    }
}
