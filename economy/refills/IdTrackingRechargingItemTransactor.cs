/*
 * Changes balances that are members of another transactor's pieces, and keeps none itself.
 * `PartOf` finds the one for an item by the number of its piece, while `Parts` walks all of them
 * for the refill. Both `Init` methods are needed first: one names the other transactor and how to
 * reach the part, the other gives the clock and the settings by type.
 */
namespace Tallymar;

/// Refills what lives inside the pieces of another transactor. It has no page: its changes are saved with the next one there.
public abstract class IdTrackingRechargingItemTransactor<TItem, TOtherItem, TOtherTransactor>
    : ISubTransactor<TOtherTransactor, TItem, TOtherItem>, ITimeRechargingTransactor
    where TItem : class, ITimeRechargingEconomyItem, IIdentifiableItem
    where TOtherItem : class, IEconomyItem, IIdentifiableItem
    where TOtherTransactor : class, IIdentifiableItemTransactor
{
    /// <summary>
    /// Looked up by indexer, which throws for an unknown type, so the type of each part has to be
    /// among the configs given to `Init`.
    /// </summary>
    readonly Dictionary<string, IRechargingItemConfig> _configs = [];
    Func<DateTime> _getTime = () => DeviceClock.Utc;
    Func<TOtherItem, TItem> _getSubItem = null!;
    TOtherTransactor? _otherTransactor;

    public abstract Type ItemTransactorType { get; }

    public bool IsTransactionInProgress { get; private set; }
    public string DevMenuCategory => "";

    long Now => _getTime().Ticks;
    IEnumerable<TItem> Parts => _otherTransactor?.GetAllItems().OfType<TOtherItem>().Select(_getSubItem) ?? [];

    public void Init(TOtherTransactor otherTransactor, Func<TOtherItem, TItem> getSubItem)
    {
        _otherTransactor = otherTransactor;
        _getSubItem = getSubItem;
    }

    public void Init(Func<DateTime> getTime, IEnumerable<IRechargingItemConfig> rechargingItemConfigs)
    {
        _getTime = getTime;
        foreach (var config in rechargingItemConfigs)
            _configs[config.TypeName] = config;
    }

    /// A type has no balance here, only its pieces have.
    public IEconomyItem? GetItem(IItemFactory itemFactory) => null;

    public void Add(IEconomyItem item)
    {
        if (PartOf(item) is not { } part)
            return;
        var config = _configs[item.TypeName];
        // A step that is already running keeps its start, so a gift does not cost the player the
        // time waited.
        if (part.Timestamp == 0)
            config.Begin(part, Now);
        part.Amount = Limit(config, (long)part.Amount + item.Amount);
    }

    public void Remove(IEconomyItem item)
    {
        if (PartOf(item) is not { } part)
            return;
        var config = _configs[item.TypeName];
        // Comes before the amount is lowered, so that it sees the balance as it was before the
        // payment.
        config.LeaveRest(part, Now);
        // Does not ask `CanRemove`: taking 8 from 5 leaves 0, not -3.
        part.Amount = item.Amount >= part.Amount ? 0 : Limit(config, (long)part.Amount - item.Amount);
    }

    /// Unlike most balances it cannot be used up by paying: something has to be left.
    public bool CanRemove(IEconomyItem item) => PartOf(item)?.Amount > item.Amount;

    /// <summary>
    /// Parts are changed in place inside their piece, so there is nothing to put back. Values of a
    /// separate copy are not taken over.
    /// </summary>
    public void Update(IEconomyItem item) { }

    public void StartTransaction() => IsTransactionInProgress = true;

    public void EndTransaction() => IsTransactionInProgress = false;

    public bool WillRecharge() => Parts.Any(part => _configs[part.TypeName].NeedsRefresh(part, Now));

    public IReadOnlyList<(IEconomyItem Item, int Change)> Refresh()
    {
        var changes = new List<(IEconomyItem, int)>();
        foreach (var part in Parts)
            if (_configs[part.TypeName] is var config && config.CatchUp(part, Now) is > 0 and var steps)
                changes.Add((part, config.Recharge(part, steps, least: 0)));
        return changes;
    }

    /// <summary>
    /// Null when the item bears no number, or no piece of the right type has it. `Add` and `Remove`
    /// then do nothing, and `CanRemove` is false.
    /// </summary>
    TItem? PartOf(IEconomyItem item) => item is IIdentifiableItem named && _otherTransactor?.GetItem(named.ID) is TOtherItem piece ? _getSubItem(piece) : null;

    static int Limit(IRechargingItemConfig config, long amount) =>
        config.CanOvercharge ? Amounts.Saturate(amount) : Amounts.UpTo(amount, config.MaxAmount);
}
