/*
 * Gives each city row the product for the free cities or the one for the others. Configure serves
 * the rows that already exist, and OnCellVisibleAction those that come into view later.
 */
namespace Wendlow;

/// The rows of cities, each with the product that buys it.
public sealed class PurchaseCityScrollerPool(Func<PurchaseCityScrollerItem> prefab) : ClickableScrollerViewPool<PurchaseCityScrollerItem, CityConfig>(prefab)
{
    IReadOnlyList<CityConfig> _freeItems = [];
    ProductBundleItemConfig? _buyPriceConfig, _freePriceConfig;

    public void Configure(IReadOnlyList<CityConfig> freeItems, ProductBundleItemConfig buyPriceConfig, ProductBundleItemConfig freeConfig)
    {
        _freeItems = freeItems;
        _buyPriceConfig = buyPriceConfig;
        _freePriceConfig = freeConfig;
        foreach (var cell in CellViews)
            GiveProduct(cell);
    }

    protected override void OnCellVisibleAction(int index, PurchaseCityScrollerItem cell, CityConfig data)
    {
        base.OnCellVisibleAction(index, cell, data);
        // Goes by cell.City, so the row must hold its new city by now.
        GiveProduct(cell);
        // Rows 1, 3, 5 and so on get the paler ground.
        cell.ApplyAlternateStyle(index % 2 == 1);
    }

    void GiveProduct(PurchaseCityScrollerItem cell) => cell.ConfigureProduct(_freeItems.Contains(cell.City) ? _freePriceConfig : _buyPriceConfig);
}
