namespace Tallymar;

/// A type of products.
public interface IProductItemFactory : IItemFactory, IProductPriceItemFactory
{
    string? TrackingPaymentType { get; }

    IProductItem Create();
    IEconomyItem CreateReceivedItem();
    IEconomyItem CreatePrice();
}
