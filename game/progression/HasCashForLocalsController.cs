namespace Wendlow;

/// Cash that the newest city does not need. Whoever pays with it never spends what its locals are waiting for.
public sealed class HasCashForLocalsController : ScriptableObjectItemConfig, IEconomyDependentTransactor
{
    Economy _economy = null!;

    public ScriptableObjectItemConfig CashItemConfig { get; set; } = null!;

    /// Below zero while there is not enough for all the help that is still to come.
    public int SurplusAmount => _economy.AmountOf(CashItemConfig) - (Newest?.GetRemainingHelpCost() ?? 0);

    public bool CanAfford => SurplusAmount >= 0;

    static CityConfig? Newest => WendlowManager.Cities.Count == 0 ? null : WendlowUserDataManager.GetProgressionCityConfig();

    public override Type ItemTransactorType => typeof(SurplusCurrencyTransactor);

    public void Init(Economy economy) => _economy = economy;

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
