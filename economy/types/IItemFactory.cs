namespace Tallymar;

/// One item type, mostly of a class called `…ItemConfig`. Its name is stored with every balance and never changes; `GetFactory` finds it by that.
public interface IItemFactory : ITypedObject
{
    /// The class of the transactor that keeps the balances; null for what nobody can own, such as the price of what is free.
    Type? ItemTransactorType { get; }

    IEconomyItem Create(int amount);
}
