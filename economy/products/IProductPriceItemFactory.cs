namespace Tallymar;

/// An item type that is paid in a way of its own.
public interface IProductPriceItemFactory
{
    /// The class of whoever collects it.
    Type ProductTransactorType { get; }
}
