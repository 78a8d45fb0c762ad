namespace Tallymar;

/// An item type that is paid in a way of its own.
public interface IProductPriceItemFactory
{
    /// The class of whoever collects it; null when there is no way to pay at the moment.
    Type? ProductTransactorType { get; }
}
