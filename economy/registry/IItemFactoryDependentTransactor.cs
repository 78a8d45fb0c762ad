namespace Tallymar;

/// A transactor that has to know the types that it keeps.
public interface IItemFactoryDependentTransactor
{
    /// The types that are there when the economy is put together.
    void Init(IEnumerable<IItemFactory> factories)
    {
        foreach (var factory in factories)
            AddFactory(factory);
    }

    void AddFactory(IItemFactory factory);
    void RemoveFactory(IItemFactory factory);
}
