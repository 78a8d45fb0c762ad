/*
 * Sets an `AdLadderProgress` above the ladder's steps and feeds it with the films counted in the
 * wallet. The controller calls `UpdateCellStates` again after each successful purchase.
 */
namespace Wendlow;

/// The steps of the ladder of films, and the button that shows the next film.
public sealed class AdLadderOfferView : OfferShopView
{
    readonly AdLadderProgress _progress;

    public AdLadderOfferView(EconomyAssets items) : base(items.CellVisuals, broad: true)
    {
        TitleTextTerm = "AdLadder/Title";
        ShowsAmountLeft = false;
        _progress = Body.Add(new AdLadderProgress(items, Facts), 0);
    }

    public ShopItemView AdWatchItemView => _progress.AdWatchItemView;

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        base.Init(items, economy);
        // `Offer` comes from the other `Init`, which the controller calls before the products are
        // handed over.
        if (Offer is AdLadderOfferFeatureContent ladder)
            AdWatchItemView.Show(ladder.AdWatchItem.Create(1), economy);
        UpdateCellStates();
    }

    public void UpdateCellStates()
    {
        // With any other item the states stay as they were.
        if (Wallet.Economy.GetItem(Offer) is TieredCurrencyItem watched)
            _progress.Show(watched, ShopItemCells.GetItemViews());
    }
}
