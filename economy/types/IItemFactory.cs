namespace Tallymar;

/// One item type. Its name is stored with every balance and never changes.
public interface IItemFactory : ITypedObject
{
    /// The class of the transactor that keeps the balances; null for what is never owned, such as a film as a price.
    Type? ItemTransactorType { get; }

    IEconomyItem Create(int amount);
}
