/*
 * Puts together the screen for choosing a city, with its two products, the way home and the
 * currency in the top bar. Assets.CityList is made at first use and then kept.
 */
namespace Wendlow;

partial class Assets
{
    public CityListAssets CityList => field ??= new(_catalogue, this);
}

/// The list from which she chooses her next city, where the service lets her.
public sealed class CityListAssets(Catalogue assets, Assets all)
{
    public PurchaseCityViewController PurchaseCityScreen => assets.Get<PurchaseCityViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new PurchaseCityView(all.Items.RowVisuals));
        it.BuyCityProduct = all.WorldMap.CityProduct;
        it.FreePriceProduct = NextCityProduct;
        it.HomeViewController = all.Home.HomeScreen;
        it.TopBarCurrencies = [all.Items.Cash];
    });

    /// <summary>
    /// Its price is one free item, so it passes through the same purchase as a product that costs
    /// something.
    /// </summary>
    public ProductBundleItemConfig NextCityProduct => all.Items.Item<ProductBundleItemConfig>(it => it.Price = new(1, all.Items.FreeItemConfig));

    public DevDoor CityListDoor => assets.Get<DevDoor>(it => it.To("List of cities", stack => stack.Push(PurchaseCityScreen)));
}
