namespace Tallymar;

/// An item type or a transactor that needs the economy; it gets it when it is registered.
public interface IEconomyDependentTransactor
{
    void Init(Economy economy);
}
