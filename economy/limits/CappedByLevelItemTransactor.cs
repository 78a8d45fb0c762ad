namespace Tallymar;

/// Keeps balances within the caps of the levels that the player has when something is added.
public class CappedByLevelItemTransactor<TItem> : BaseCappedItemTransactor<TItem, ICappedByLevelItemConfig>, ICappedByLevelItemTransactor
    where TItem : class, IEconomyItem
{
    protected override int CapOf(ICappedByLevelItemConfig config) => config.MaxAmount(Economy.AmountOf(config.ReferenceItem));
}

public sealed class CappedByLevelItemTransactor : CappedByLevelItemTransactor<CurrencyItem>;
