namespace Wendlow;

/// The surplus cash, which players read as spare cash: what the newest city does not need. Whoever pays with it never spends what its locals wait for.
public sealed class HasCashForLocalsController : ScriptableObjectItemConfig, ISurplusCurrencyConfig, IDisposable
{
    Economy? _economy;
    HelpPersonItemTransactor _transactor = null!;
    RemoteCityConfigList _cityConfigList = null!;

    public ScriptableObjectItemConfig CashItemConfig
    {
        get;
        set
        {
            field = value;
            TypeName = "Surplus_" + value.TypeName;
        }
    } = null!;

    /// Below zero while there is not enough for all the help that is still to come.
    public int SurplusAmount { get; private set; }

    public bool CanAfford { get; private set; }

    public IItemFactory TrackingFactory => CashItemConfig;

    public override IReadOnlyList<IItemVisualConfig> ItemVisualConfigs => CashItemConfig.ItemVisualConfigs;

    public override Type ItemTransactorType => typeof(SurplusCurrencyTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    public void Init(Economy economy, HelpPersonItemTransactor transactor, RemoteCityConfigList cityConfigList)
    {
        Dispose();
        _economy = economy;
        _transactor = transactor;
        _cityConfigList = cityConfigList;
        economy.RegisterTypedItemUpdatedCallback(CashItemConfig, Callback);
        Refresh();
    }

    public void Callback(IEconomyItem item, IItemFactory factory) => Refresh();

    public void Refresh()
    {
        if (_economy == null)
            return;
        var needed = _cityConfigList.CityConfigs.Where(city => city.IsProgressionCity).Sum(RemainingCost);
        SurplusAmount = _economy.AmountOf(CashItemConfig) - needed;
        CanAfford = SurplusAmount >= 0;
    }

    public void Dispose() => _economy?.UnregisterTypedItemUpdatedCallback(CashItemConfig, Callback);

    int RemainingCost(CityConfig city) => city.HelpCityPersonItemConfigs.Sum(local =>
        Enumerable.Range(0, local.MaxAmount).Skip(_transactor.GetItem(local).Amount).Sum(step => city.HelpCityCostChain.CostAfter(step).Amount));
}
