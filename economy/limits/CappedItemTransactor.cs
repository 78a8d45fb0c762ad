namespace Tallymar;

/// Keeps balances within fixed caps.
public class CappedItemTransactor<TItem> : BaseCappedItemTransactor<TItem, ICappedItemConfig>, ICappedItemTransactor where TItem : class, IEconomyItem
{
    protected override int CapOf(ICappedItemConfig config) => config.MaxAmount;
}

public sealed class CappedItemTransactor : CappedItemTransactor<CurrencyItem>
{
    public CappedItemTransactor()
    {
    }

    public CappedItemTransactor(string saveDataPageName) => SaveDataPageName = saveDataPageName;
}
