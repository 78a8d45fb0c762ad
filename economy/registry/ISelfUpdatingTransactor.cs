namespace Tallymar;

/// A transactor whose balances change by themselves.
public interface ISelfUpdatingTransactor
{
    /// Tells all listeners of the economy: the balance, its type, and the change.
    void SetCallback(Action<IEconomyItem?, IItemFactory, int> onItemUpdated);
}
