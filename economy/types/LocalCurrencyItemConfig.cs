namespace Tallymar;

/// A plain balance that is never saved: the next run begins without it.
public class LocalCurrencyItemConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(LocalItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) =>
        throw new NotImplementedException($"{TypeName} is a local currency and has no settings to override.");
}
