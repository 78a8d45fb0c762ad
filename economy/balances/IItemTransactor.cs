namespace Tallymar;

/// Keeps the balances of one kind of items. Only the economy changes them, each time between `StartTransaction` and `EndTransaction`.
public interface IItemTransactor
{
    bool IsTransactionInProgress { get; }
    string DevMenuCategory { get; }

    /// Mostly the balance itself: whoever changes it changes what the player owns. What is counted anew, such as cards, comes as a copy.
    IEconomyItem? GetItem(IItemFactory itemFactory);

    void Add(IEconomyItem item);

    /// Takes what there is when the balance is too small.
    void Remove(IEconomyItem item);

    bool CanRemove(IEconomyItem item);

    /// Sets the balance to the item's amount.
    void Update(IEconomyItem item);

    void StartTransaction();
    void EndTransaction();
}
