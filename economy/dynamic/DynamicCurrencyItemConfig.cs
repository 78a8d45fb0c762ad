namespace Tallymar;

/// Stands for a choice among rewards. It is never owned itself.
public class DynamicCurrencyItemConfig : ScriptableObjectItemConfig
{
    public IReadOnlyList<DynamicCurrencyExchangeRate?> ExchangeRates { get; set; } = [];

    public override Type ItemTransactorType => typeof(NothingItemTransactor);

    public override IEconomyItem Create(int amount) => new DynamicCurrencyItem(amount, TypeName);

    /// What a unit is, each `DynamicCurrencyExchangeRate` says.
    public List<IEconomyItem> GetRewardsForPrice(float units) => [.. ExchangeRates.Select(rate => rate?.CreateReward(units)).OfType<IEconomyItem>()];
}
