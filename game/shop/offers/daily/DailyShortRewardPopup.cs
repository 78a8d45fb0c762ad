/*
 * Splits the offer's products into a list of steps and one extra gift in a cell of its own. `Init`
 * fills both and then sets the steps' states; `UpdateCellStates` can be called again when the
 * count has changed.
 */
namespace Wendlow;

/// The day's gifts in their order, and the extra one below them.
public sealed class DailyShortRewardPopup : OfferShopView
{
    /// <summary>
    /// Counted from 0, so it is the fifth product; with four or fewer the extra cell is hidden.
    /// </summary>
    const int ExtraProduct = 4;

    public DailyShortRewardPopup(EconomyAssets items) : base(items.CellVisuals, broad: true)
    {
        Popup!.Title = Terms.Get("DailyGifts/Title");
        ShowsAmountLeft = false;
        FreeItemView = Body.Add(new DailyShortRewardItemFree(items));
    }

    /// <summary>
    /// Above 4, the extra product would also appear among the steps.
    /// </summary>
    public int VisibleItemCount { get; init; } = 4;
    public ShopItemView FreeItemView { get; }

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        var products = items.ToArray();
        base.Init(products.Take(VisibleItemCount), economy);
        FreeItemView.Active = products.Length > ExtraProduct;
        if (FreeItemView.Active)
            FreeItemView.Show(products[ExtraProduct], economy);
        // Comes after the base's `Init`, because it works on the cells made for these products.
        UpdateCellStates(animate: false);
    }

    /// Below each other, five rows leave no room for a banner.
    protected override void FitWindow()
    {
        base.FitWindow();
        Banner.Active = Canvas.Wide;
    }

    public void UpdateCellStates(bool animate) =>
        DailyShortRewardItem.ShowSteps([.. ShopItemCells.GetItemViews().OfType<DailyShortRewardItem>()], Bought, animate);
}
