namespace Tallymar;

/// The cell of what is bought only once. It shows its price as soon as it is bound; that she has it already shows an `OneTimePurchaseItemFeature`.
public class OneTimeShopItem : ShopItemView
{
    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        if (item is IProductItem product)
            PriceItemView?.Init(product.Price);
    }
}
