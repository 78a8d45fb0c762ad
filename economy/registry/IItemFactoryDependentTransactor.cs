namespace Tallymar;

/// A store that has to know the types that it keeps.
public interface IItemFactoryDependentTransactor
{
    void AddFactory(IItemFactory factory);
    void RemoveFactory(IItemFactory factory);
}
