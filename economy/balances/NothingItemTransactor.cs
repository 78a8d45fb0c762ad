namespace Tallymar;

/// For types that only stand for something else: their balance is always 0, and nothing changes it.
public class NothingItemTransactor : IItemTransactor
{
    public bool IsTransactionInProgress => false;
    public virtual string DevMenuCategory => "";

    public virtual IEconomyItem GetItem(IItemFactory itemFactory) => itemFactory.Create(0);

    public virtual void Add(IEconomyItem item) { }

    public virtual void Remove(IEconomyItem item) { }

    public virtual bool CanRemove(IEconomyItem item) => true;

    public void Update(IEconomyItem item) { }

    public void StartTransaction() { }

    public void EndTransaction() { }
}
