namespace Tallymar;

/// What one unit of a dynamic currency is worth in another item type.
public sealed record DynamicCurrencyExchangeRate(ScriptableObjectItemConfig? ProductType, int AmountPerUnit = 1)
{
    public bool IsValid => ProductType != null && AmountPerUnit > 0;

    public IEconomyItem? CreateReward(double unitCount) =>
        IsValid && (int)Math.Round(AmountPerUnit * unitCount, MidpointRounding.AwayFromZero) is > 0 and var amount ? ProductType!.Create(amount) : null;
}
