namespace Tallymar;

/// A transactor that keeps single pieces, each under a number of its own, instead of one balance for each type.
public interface IIdentifiableItemTransactor : IItemTransactor
{
    IReadOnlyList<IEconomyItem> GetAllItems();

    /// Type by type, and of each type the oldest first.
    IEnumerable<IEconomyItem> GetItems(IEnumerable<IItemFactory> itemFactories);

    IEconomyItem? GetItem(int id);

    /// Numbers come from `getId` from now on, and `setId` is told the next free one: so several transactors can share one sequence.
    void OverrideIdReadWrite(Func<int> getId, Action<int> setId);
}
