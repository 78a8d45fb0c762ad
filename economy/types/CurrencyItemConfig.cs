namespace Tallymar;

/// A plain balance without limits.
public class CurrencyItemConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
