/*
 * Makes whole products of one item type, or their goods and price separately.
 */
namespace Tallymar;

public interface IProductItemFactory : IItemFactory, IProductPriceItemFactory
{
    string? TrackingPaymentType { get; }

    IProductItem Create();
    IEconomyItem CreateReceivedItem();
    IEconomyItem CreatePrice();
}
