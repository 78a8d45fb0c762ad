/*
 * Adds the free gift's cell to the purchase actions, keeps that cell's purchase out of the offer's
 * count, and refreshes the cell states after a successful purchase.
 */
namespace Wendlow;

/// Hands out the day's gifts.
public sealed class DailyShortRewardPopupController : OfferShopViewController
{
    protected override void AddShopItemAction(ShopView view, ForceableFlowActions actions, CancellationToken token)
    {
        base.AddShopItemAction(view, actions, token);
        if (view is DailyShortRewardPopup popup)
            AddCellAction(actions, popup.FreeItemView, token);
    }

    /// The extra gift is no step.
    protected override void CountPurchase(BaseShopItemView cell, IProductItem product)
    {
        if (cell != (View as DailyShortRewardPopup)?.FreeItemView)
            base.CountPurchase(cell, product);
    }

    /// <summary>
    /// Replaces the base's step, so the offer is not initialised anew and `DropSoldOut` does not
    /// run.
    /// </summary>
    protected override Task UpdateOfferAfterPurchase()
    {
        (View as DailyShortRewardPopup)?.UpdateCellStates(animate: true);
        return Task.CompletedTask;
    }
}
