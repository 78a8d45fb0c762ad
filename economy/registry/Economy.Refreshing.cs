namespace Tallymar;

/// What changes by itself as time goes by.
public sealed partial class Economy
{
    readonly List<ITimeRechargingTransactor> _due = [];
    readonly List<(IEconomyItem Item, int Change)> _refilled = [];
    List<IUpgradeableItemConfig>? _upgradeableConfigs;
    bool _refreshed;

    /// Called once, at the first refresh: everything is registered by then.
    public Action? OnFirstRefresh { get; set; }

    /// Lets balances grow back and limits follow their upgrades. Called several times a second.
    public void Refresh()
    {
        if (!_refreshed)
        {
            _refreshed = true;
            Guard.CallAll(OnFirstRefresh);
        }
        _upgradeableConfigs ??= [.. _itemFactories.Values.OfType<IUpgradeableItemConfig>()];
        foreach (var config in _upgradeableConfigs)
            if (GetItem(config) is IUpgradeableItem item)
                config.SetUpgrade(item.Upgrade);
        Recharge();
    }

    /// Every page is written before anybody hears of a refill, so a listener finds all balances as they are stored.
    void Recharge()
    {
        _due.Clear();
        _refilled.Clear();
        foreach (var transactor in _itemTransactors.Values)
            if (transactor is ITimeRechargingTransactor recharging && recharging.WillRecharge())
                _due.Add(recharging);
        foreach (var transactor in _due)
            Guard.Call(() =>
            {
                transactor.StartTransaction();
                _refilled.AddRange(transactor.Refresh());
            });
        foreach (var transactor in _due)
            Guard.Call(transactor.EndTransaction);
        foreach (var (item, change) in _refilled)
            if (GetFactory(item.TypeName) is { } factory)
                Tell(item, factory, change);
    }
}
