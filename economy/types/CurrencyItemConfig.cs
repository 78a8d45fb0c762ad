namespace Tallymar;

/// A plain balance without limits.
public class CurrencyItemConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    /// Fails, so that whoever wrote the override finds it in the log.
    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) =>
        throw new NotImplementedException($"{TypeName} is a plain currency and has no settings to override.");
}
