/*
 * Joins goods and price in one item. Both are the very objects passed in, so whoever scales them
 * changes the product. For services, a bundle with contents is written line by line, other goods
 * as a single line.
 */
namespace Tallymar;

public class ProductItem(int amount, string typeName, IEconomyItem receivedItem, IEconomyItem price, string? trackingPaymentType = null)
    : CurrencyItem(amount, typeName), IProductItem
{
    public IEconomyItem ReceivedItem => receivedItem;
    public IEconomyItem Price => price;
    public string? TrackingPaymentType => trackingPaymentType;

    /// The goods as services write them.
    public List<RemoteJsonBundleLineItem> GetRemoteBundleLineItems() =>
        receivedItem is IBundleItem { ChildItems.Count: > 0 } ? receivedItem.GetRemoteJsonBundleLineItemList() : [receivedItem.GetRemoteJsonBundleLineItem()];
}
