namespace Tallymar;

/// What comes and goes: each change reaches the balance first, then its listeners.
public sealed partial class Economy
{
    enum Change
    {
        Add,
        Remove,
        Update,
    }

    public bool CanRemove(IEconomyItem item) => RequireType(item) is { ItemTransactorType: not null } factory && GetTransactor(factory).CanRemove(item);

    /// A reward of an unknown type is logged and lost, for it must not end the moment that brought it.
    /// Everything else here fails at one: no price may count as paid, and no reward be given by half.
    public void AddItem(IEconomyItem? item)
    {
        if (item == null)
            return;
        if (GetFactory(item.TypeName) is { ItemTransactorType: not null })
            Apply(Change.Add, item);
        else if (item is IBundleItem bundle)
            AddItems(bundle.ChildItems);
        else
            Log.Error($"Nobody can own {item.TypeName}, so {item.Amount} of it are lost.");
    }

    public void RemoveItem(IEconomyItem item)
    {
        if (RequireType(item).ItemTransactorType == null)
            Log.Error($"Nobody can own {item.TypeName}, so none of it is taken.");
        else
            Apply(Change.Remove, item);
    }

    /// Sets the balance to the item's amount. `GetItem` may give the balance itself: who changes that and wants listeners to hear by how much updates a `Copy`.
    public void UpdateItem(IEconomyItem item) => Apply(Change.Update, item);

    // Of several items either all are changed or, when one of their types is unknown, none.

    public void AddItems(IEnumerable<IEconomyItem> items) => Apply(Change.Add, items);

    public void AddItemsParams(params IEconomyItem[] items) => AddItems(items);

    public void RemoveItems(IEnumerable<IEconomyItem> items) => Apply(Change.Remove, items);

    public void UpdateItems(IEnumerable<IEconomyItem> items) => Apply(Change.Update, items);

    void Apply(Change change, IEconomyItem item)
    {
        var factory = RequireType(item);
        var transactor = GetTransactor(factory);
        int difference;
        transactor.StartTransaction();
        try
        {
            difference = Apply(change, item, factory, transactor);
        }
        finally
        {
            transactor.EndTransaction();
        }
        Tell(transactor.GetItem(factory), factory, difference);
    }

    void Apply(Change change, IEnumerable<IEconomyItem> items)
    {
        var steps = (from item in items let factory = RequireType(item) select (item, factory, transactor: GetTransactor(factory))).ToArray();
        var transactors = steps.Select(step => step.transactor).Distinct().ToArray();
        var differences = new int[steps.Length];
        Array.ForEach(transactors, transactor => transactor.StartTransaction());
        try
        {
            foreach (var (i, (item, factory, transactor)) in steps.Index())
                differences[i] = Apply(change, item, factory, transactor);
        }
        finally
        {
            Array.ForEach(transactors, transactor => transactor.EndTransaction());
        }
        foreach (var (i, (_, factory, transactor)) in steps.Index())
            Tell(transactor.GetItem(factory), factory, differences[i]);
    }

    /// Returns the change of the balance that was asked for.
    static int Apply(Change change, IEconomyItem item, IItemFactory factory, IItemTransactor transactor)
    {
        // The item may be the balance itself, whose amount is another one afterwards.
        var amount = item.Amount;
        // Reading makes the first balance of a type, so that the item is added to it and does not take its place.
        var before = transactor.GetItem(factory)?.Amount ?? 0;
        switch (change)
        {
            case Change.Add:
                transactor.Add(item);
                return amount;
            case Change.Remove:
                transactor.Remove(item);
                return -amount;
            default:
                transactor.Update(item);
                return amount - before;
        }
    }

    /// Of a bundle it also asks for the types of all parts. Fails before anything has changed.
    IItemFactory RequireType(IEconomyItem item)
    {
        if (item is IBundleItem bundle)
            foreach (var child in bundle.ChildItems)
                RequireType(child);
        return GetFactory(item.TypeName) ?? throw new KeyNotFoundException($"There is no item type \"{item.TypeName}\".");
    }
}
