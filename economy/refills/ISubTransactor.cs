namespace Tallymar;

/// A store for items that live inside the pieces of another store.
public interface ISubTransactor<TOtherTransactor, TItem, TOtherItem> : IItemTransactor
{
    /// What the types of these items name as their store.
    Type ItemTransactorType { get; }

    void Init(TOtherTransactor otherTransactor, Func<TOtherItem, TItem> getSubItem);
}
