namespace Tallymar;

/// So many of one item type: a balance, a reward, a price.
public interface IEconomyItem : IAmountItem, ITypedItem
{
    /// Another one, which can be changed without changing this one.
    IEconomyItem Copy();
}
