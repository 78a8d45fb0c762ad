namespace Wendlow;

/// What a product costs, on a price view.
public static class AirportPrices
{
    public static void ShowPriceOf(this PriceItemView view, IProductItemFactory product)
    {
        var price = product.CreatePrice();
        view.Init(Wallet.Economy, Wallet.Economy.GetFactory(price.TypeName)!);
        view.Init(price);
    }
}
