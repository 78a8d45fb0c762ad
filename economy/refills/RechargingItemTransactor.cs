/*
 * Stores each balance as an amount with a timestamp, so refills follow from elapsed ticks and not
 * from a running timer. For refills, `Economy` asks `WillRecharge` first and opens a transaction
 * around `Refresh` only if something is due. Changes from outside let `LeaveRest` restart the
 * clock before the amount moves. `_configs` holds the rules by type name, and an existing balance
 * whose type is missing there makes these changes throw.
 */
namespace Tallymar;

/// Keeps balances that grow back. Their time goes on while the game is closed.
public class RechargingItemTransactor<TItem> : UserDataItemTransactor<TItem>, ITimeRechargingTransactor, IItemFactoryDependentTransactor
    where TItem : class, ITimeRechargingEconomyItem
{
    readonly Dictionary<string, IRechargingItemConfig> _configs = [];
    Func<DateTime> _getTime = () => DeviceClock.Utc;

    long Now => _getTime().Ticks;

    public virtual void Init(Func<DateTime> getTime, IEnumerable<IRechargingItemConfig> rechargingItemConfigs)
    {
        _getTime = getTime;
        foreach (var config in rechargingItemConfigs)
            _configs[config.TypeName] = config;
    }

    public void AddFactory(IItemFactory factory)
    {
        if (factory is not IRechargingItemConfig config)
            return;
        // Stored before `GetItem`, because `Begin` looks the type up here when a first balance is
        // made.
        _configs[factory.TypeName] = config;
        // Who begins with a full balance owns it before anybody asks for it.
        GetItem(factory);
    }

    public void RemoveFactory(IItemFactory factory) => _configs.Remove(factory.TypeName);

    public override void Add(IEconomyItem item)
    {
        // Adding to a full balance that grows leaves it full, so only one that runs out can leave
        // its rest here.
        if (Data.Find(item.TypeName) is { } entry && _configs[item.TypeName] is { RunsOut: true } config)
            config.LeaveRest(entry, Now);
        base.Add(item);
    }

    public override void Remove(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is not { } entry)
            return;
        // Rest is judged by the old amount: after the subtraction, a full balance would seem to
        // have been growing all along.
        _configs[item.TypeName].LeaveRest(entry, Now);
        // Taking 7 from 5 leaves 0, whatever `MinAmount` is.
        entry.Amount = item.Amount >= entry.Amount ? 0 : Limit(entry, (long)entry.Amount - item.Amount);
    }

    /// An item without a time of its own goes on where the balance was.
    public override void Update(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is not { } entry || entry == item)
            return;
        _configs[item.TypeName].LeaveRest(entry, Now);
        base.Update(item);
        if (Data.Find(item.TypeName) is not { Timestamp: 0 } next)
            return;
        next.Timestamp = entry.Timestamp;
        if (entry is IUpgradeableItem upgraded && next is IUpgradeableItem successor)
            successor.Upgrade = upgraded.Upgrade;
    }

    public virtual bool WillRecharge()
    {
        foreach (var item in Data.Items)
            if (_configs.TryGetValue(item.TypeName, out var config) && config.NeedsRefresh(item, Now))
                return true;
        return false;
    }

    public virtual IReadOnlyList<(IEconomyItem Item, int Change)> Refresh()
    {
        var changes = new List<(IEconomyItem, int)>();
        foreach (var item in Data.Items)
            if (_configs.TryGetValue(item.TypeName, out var config) && config.CatchUp(item, Now) is > 0 and var steps)
            {
                var before = item.Amount;
                // With 48 of 50 and 3 steps of 2, listeners hear of 6, while the tracker gets the
                // 2 that had room.
                changes.Add((item, config.Recharge(item, steps, config.MinAmount)));
                CurrencyTracker.Instance?.CurrencyGot(item.TypeName, item.Amount - before, "Recharge");
            }
        return changes;
    }

    protected override void Begin(TItem first) => _configs[first.TypeName].Begin(first, Now);

    protected override int Limit(TItem entry, long amount)
    {
        var config = _configs[entry.TypeName];
        // Without overcharge the bound is the current `MaxAmount`, which an upgrade can raise.
        return config.CanOvercharge ? base.Limit(entry, amount) : Amounts.UpTo(amount, config.MaxAmount);
    }
}
