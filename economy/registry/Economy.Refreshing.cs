namespace Tallymar;

/// What changes by itself as time goes by.
public sealed partial class Economy
{
    List<IUpgradeableItemConfig>? _upgradeableConfigs;
    bool _refreshed;

    /// Called once, at the first refresh: everything is registered by then.
    public Action? OnFirstRefresh { get; set; }

    /// Lets balances grow back and limits follow their upgrades. Comes several times a second.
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
        foreach (var transactor in _itemTransactors.Values)
            if (transactor is ITimeRechargingTransactor recharging && recharging.WillRecharge())
                Recharge(recharging);
    }

    void Recharge(ITimeRechargingTransactor transactor) => Guard.Call(() =>
    {
        IReadOnlyList<(IEconomyItem Item, int Change)> changes;
        transactor.StartTransaction();
        try
        {
            changes = transactor.Refresh();
        }
        finally
        {
            transactor.EndTransaction();
        }
        foreach (var (item, change) in changes)
            if (GetFactory(item.TypeName) is { } factory)
                Tell(item, factory, change);
    });
}
