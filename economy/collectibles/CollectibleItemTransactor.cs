/*
 * Stores a plain list of numbers as the page and keeps a count for each number beside it, so that
 * ownership is answered without searching the list. The page has to be loaded before the factories
 * are given, because their `Init` rewrites retired numbers in it. After that, Add and RemoveCopy
 * change list and counts together. Items handed out are made from the counts and are not the
 * stored state.
 */
namespace Tallymar;

/// Keeps the numbers of what has been collected, in the order in which it was found, once for each copy.
public class CollectibleItemTransactor<TItem> : SavePageTransactor<List<long>>, IItemFactoryDependentTransactor where TItem : CollectibleCurrencyItem
{
    /// <summary>
    /// Must agree with `Data`: the list [7, 9, 7] means 7 counts 2 and 9 counts 1. A number that is
    /// missing counts 0.
    /// </summary>
    readonly Dictionary<long, int> _copies = [];
    /// <summary>
    /// From the retired number to the present one. When two configs name the same retired number,
    /// the one added last wins.
    /// </summary>
    readonly Dictionary<long, long> _migrationMap = [];
    readonly List<ICollectibleItemConfig> _itemConfigs = [];

    public bool AllowDuplicates { get; set; }

    public IReadOnlyList<ICollectibleItemConfig> AllItemConfigs => _itemConfigs;

    public IEnumerable<IEconomyItem> AllItems => _itemConfigs.Select(GetItem);

    public override void Init(Func<List<long>?> get, Action<List<long>> set)
    {
        base.Init(get, set);
        CountCopies();
    }

    /// Retired collectibles turn into their successors here, once in a run.
    public virtual void Init(IEnumerable<IItemFactory> factories)
    {
        _itemConfigs.Clear();
        _migrationMap.Clear();
        foreach (var factory in factories)
            AddFactory(factory);
        // One pass, one step: with 1 to 2 and 2 to 3 in the map, a stored 1 becomes 2 and not 3.
        // The new numbers reach the saved page only with the next write.
        for (var i = 0; i < Data.Count; i++)
            Data[i] = _migrationMap.GetValueOrDefault(Data[i], Data[i]);
        // The numbers may have changed, and a successor may now have the copies of two numbers.
        CountCopies();
    }

    public virtual void AddFactory(IItemFactory factory)
    {
        if (factory is not ICollectibleItemConfig config)
            return;
        _migrationMap[config.MigrateFromId] = config.Id;
        _itemConfigs.Add(config);
    }

    public virtual void RemoveFactory(IItemFactory factory)
    {
        if (factory is not ICollectibleItemConfig config)
            return;
        _migrationMap.Remove(config.MigrateFromId);
        _itemConfigs.Remove(config);
    }

    public override IEconomyItem GetItem(IItemFactory itemFactory)
    {
        var copies = itemFactory is ICollectibleItemConfig config ? CopiesOf(config.Id) : 0;
        // Without duplicates, three stored copies still show as 1; the page keeps all three.
        return itemFactory.Create(AllowDuplicates ? copies : Math.Min(copies, 1));
    }

    /// One copy, whatever the amount.
    public override void Add(IEconomyItem item)
    {
        // Tested from left to right: a wrong item type or an amount of 0 or less adds nothing, and
        // a second copy is refused unless duplicates are allowed.
        if (item is not TItem { Amount: > 0, Id: var id } || !AllowDuplicates && CopiesOf(id) > 0)
            return;
        Data.Add(id);
        _copies[id] = CopiesOf(id) + 1;
    }

    /// One copy, whatever the amount.
    public override void Remove(IEconomyItem item)
    {
        if (item is TItem { Amount: > 0, Id: var id })
            RemoveCopy(id);
    }

    /// <summary>
    /// One copy is enough even for an amount of 5, since Remove takes only one.
    /// </summary>
    public override bool CanRemove(IEconomyItem item) => item.Amount > 0 && HasItem(item);

    public override void Update(IEconomyItem item) { }

    public bool HasItem(IEconomyItem item) => item is TItem collectible && CopiesOf(collectible.Id) > 0;

    /// <summary>
    /// True for an empty sequence, so a rarity without any configs counts as complete.
    /// </summary>
    public bool HasAll(IEnumerable<ICollectibleItemConfig> configs) => configs.All(config => CopiesOf(config.Id) > 0);

    public bool HasAll(Rarity rarity) => HasAll(_itemConfigs.Where(config => config.Rarity == rarity));

    /// Spare copies that were found first go first; one of everything stays. `among` says which numbers count. Returns those that have lost a copy.
    public IReadOnlySet<long> RemoveDuplicates(int amount, IReadOnlySet<long>? among = null)
    {
        var seen = new HashSet<long>();
        // `seen.Add` is false from the second copy on, which makes that copy a spare. With [7, 7,
        // 9, 7, 9] and an amount of 2, the spares are 7 and 7, and [9, 7, 9] remains. They are
        // gathered into an array first because the loop below changes `Data`. A null `among` lets
        // every number count.
        long[] spares = [.. Data.Where(id => among?.Contains(id) != false && !seen.Add(id)).Take(amount)];
        foreach (var id in spares)
            RemoveCopy(id);
        // Saves at once, because CollectibleDuplicatesTransactor calls this within its own
        // transaction, whose end does not write this page.
        WritePage();
        return spares.ToHashSet();
    }

    int CopiesOf(long id) => _copies.GetValueOrDefault(id);

    void RemoveCopy(long id)
    {
        // List.Remove takes the earliest copy, and the count falls only if one was found, so it
        // cannot drop below 0.
        if (Data.Remove(id))
            _copies[id]--;
    }

    void CountCopies()
    {
        _copies.Clear();
        foreach (var id in Data)
            _copies[id] = CopiesOf(id) + 1;
    }
}

/// The cards that the player has.
public sealed class CollectibleItemTransactor : CollectibleItemTransactor<CollectibleCurrencyItem>
{
    public CollectibleItemTransactor()
    {
    }

    public CollectibleItemTransactor(string saveDataPageName) => SaveDataPageName = saveDataPageName;
}
