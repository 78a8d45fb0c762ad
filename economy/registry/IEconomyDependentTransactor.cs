namespace Tallymar;

/// An item type or a store that needs the economy; it gets it when it is registered.
public interface IEconomyDependentTransactor
{
    void Init(Economy economy);
}
