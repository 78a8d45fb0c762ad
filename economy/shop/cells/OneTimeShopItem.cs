namespace Tallymar;

/// The cell of what is bought only once. It shows its price as soon as it is bound; a `OneTimePurchaseItemFeature` shows that she has it already.
public class OneTimeShopItem : ShopItemView
{
    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        if (item is IProductItem product)
            PriceItemView?.Init(product.Price);
    }
}
