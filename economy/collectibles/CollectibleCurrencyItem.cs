namespace Tallymar;

/// So many copies of something to collect.
public sealed class CollectibleCurrencyItem(int amount, string typeName, long id) : CurrencyItem(amount, typeName)
{
    public long Id => id;
}
