namespace Wendlow;

/// Shows films, and pays out the steps that they have reached.
public sealed class AdLadderOfferViewController : OfferShopViewController
{
    const float AfterFilmSeconds = 0.5f;

    protected override void AddShopItemAction(ShopView view, ForceableFlowActions actions, CancellationToken token)
    {
        base.AddShopItemAction(view, actions, token);
        if (view is AdLadderOfferView ladder)
            AddCellAction(actions, ladder.AdWatchItemView, token);
    }

    /// Marks the step that was bought and no other. A film is no step: it counts by what it gives.
    protected override void CountPurchase(BaseShopItemView cell, IProductItem product)
    {
        var step = View.ShopItemCells.GetItemViews().ToList().IndexOf(cell);
        if (step >= 0 && !IsOver && Economy.GetItem(OfferFeatureContent) is TieredCurrencyItem watched)
            watched.SetTierClaimed(step, Economy, OfferFeatureContent!);
    }

    protected override async Task ShowGoods(BaseShopItemView cell, IEconomyItem item, CancellationToken token)
    {
        if (item.TypeName == (OfferFeatureContent as AdLadderOfferFeatureContent)?.AdWatchItem.TypeName)
            await Game.Seconds(AfterFilmSeconds, Game.RunToken);
        else
            await base.ShowGoods(cell, item, token);
    }

    protected override Task UpdateOfferAfterPurchase()
    {
        (View as AdLadderOfferView)?.UpdateCellStates();
        return Task.CompletedTask;
    }
}
