namespace Tallymar;

/// Keeps balances that grow back. What a step lacks when the game is closed goes on counting.
public sealed class RechargingUserDataItemTransactor : UserDataItemTransactor<RechargingItem>,
    ITimeRechargingTransactor, IItemFactoryDependentTransactor, IEconomyDependent
{
    readonly Dictionary<string, IRechargingItemConfig> _configs = [];
    Economy _economy = null!;

    long Now => _economy.Now.Ticks;

    public void Init(Economy economy) => _economy = economy;

    public void AddFactory(IItemFactory factory)
    {
        if (factory is not IRechargingItemConfig config)
            return;
        _configs[factory.TypeName] = config;
        // Who begins with a full balance owns it before anybody asks for it.
        GetItem(factory);
    }

    public void RemoveFactory(IItemFactory factory) => _configs.Remove(factory.TypeName);

    public override void Add(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is { } entry && RunsOut(_configs[item.TypeName]))
            LeaveRest(entry);
        base.Add(item);
    }

    public override void Remove(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is not { } entry)
            return;
        LeaveRest(entry);
        entry.Amount = item.Amount >= entry.Amount ? 0 : Limit(entry, (long)entry.Amount - item.Amount);
    }

    public override void Update(IEconomyItem item)
    {
        if (Data.Find(item.TypeName) is not { } entry || entry == item)
            return;
        LeaveRest(entry);
        var timestamp = entry.Timestamp;
        var upgrade = entry.Upgrade;
        base.Update(item);
        if (Data.Find(item.TypeName) is { Timestamp: 0 } next)
        {
            next.Timestamp = timestamp;
            next.Upgrade = upgrade;
        }
    }

    public bool WillRecharge()
    {
        foreach (var item in Data.Items)
            if (_configs.TryGetValue(item.TypeName, out var config) && StepsDue(item, config) > 0)
                return true;
        return false;
    }

    public IReadOnlyList<(IEconomyItem Item, int Change)> Refresh()
    {
        var changes = new List<(IEconomyItem, int)>();
        foreach (var item in Data.Items)
            if (_configs.TryGetValue(item.TypeName, out var config) && StepsDue(item, config) is > 0 and var steps)
                changes.Add((item, Recharge(item, config, steps)));
        return changes;
    }

    protected override void Begin(RechargingItem first)
    {
        if (_configs[first.TypeName] is { DefaultToMax: true } config)
            first.Amount = config.MaxAmount;
        else
            first.Timestamp = Now;
    }

    protected override int Limit(RechargingItem entry, long amount)
    {
        var config = _configs[entry.TypeName];
        return config.CanOvercharge ? base.Limit(entry, amount) : (int)Math.Clamp(amount, 0, Math.Max(0, config.MaxAmount));
    }

    int Recharge(RechargingItem item, IRechargingItemConfig config, long steps)
    {
        var before = item.Amount;
        // Longer absences than that bring no more.
        var gain = Math.Min(steps, int.MaxValue) * config.UnitsPerGain;
        item.Amount = (int)Math.Max(config.MinAmount, Math.Min(config.MaxAmount, before + gain));
        // A full balance whose maximum has risen never began to grow, so nothing was gained by waiting.
        if (item.Timestamp == 0)
            gain = item.Amount - before;
        item.Timestamp += steps * config.TimePerUnit.Ticks;
        CurrencyTracker.Instance?.CurrencyGot(item.TypeName, item.Amount - before, "Recharge");
        return Saturate(gain);
    }

    long StepsDue(RechargingItem item, IRechargingItemConfig config)
    {
        if (config.TimePerUnit <= TimeSpan.Zero || IsAtRest(item, config))
            return 0;
        // It began by a clock that was ahead: nobody waits until that time comes.
        item.Timestamp = Math.Min(item.Timestamp, Now);
        return (Now - item.Timestamp) / config.TimePerUnit.Ticks;
    }

    /// Time counts from the moment in which a full balance is used, or an empty one that runs out gets something.
    void LeaveRest(RechargingItem item)
    {
        if (IsAtRest(item, _configs[item.TypeName]))
            item.Timestamp = Now;
    }

    static bool IsAtRest(RechargingItem item, IRechargingItemConfig config) =>
        RunsOut(config) ? item.Amount <= config.MinAmount : item.Amount >= config.MaxAmount;

    static bool RunsOut(IRechargingItemConfig config) => config.UnitsPerGain < 0;
}
