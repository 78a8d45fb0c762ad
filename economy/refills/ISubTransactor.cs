namespace Tallymar;

/// A transactor for items that live inside the pieces of another one.
public interface ISubTransactor<TOtherTransactor, TItem, TOtherItem> : IItemTransactor
{
    /// What the types of these items name as their transactor.
    Type ItemTransactorType { get; }

    void Init(TOtherTransactor otherTransactor, Func<TOtherItem, TItem> getSubItem);
}
