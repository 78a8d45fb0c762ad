namespace Wendlow;

/// The steps of the ladder of films, and the button that shows the next film.
public sealed class AdLadderOfferView : OfferShopView
{
    readonly Label _videosWatchedText = new() { Style = Fonts.Heading, Grow = 1 };
    readonly BoolStateChanger _claimableItemStateChanger, _allClaimedItemStateChanger;

    public AdLadderOfferView(EconomyAssets places) : base(places.CellVisuals)
    {
        TitleTextTerm = "AdLadder/Title";
        ShowsAmountLeft = false;
        var price = new PriceButtonItemView(places.RowVisuals, height: 104) { Width = 340 };
        AdWatchItemView = new() { PriceItemView = price, PurchaseButton = price.Button, Children = [price] };
        var claimable = Facts.Add(new Chip { Text = Terms.Get("AdLadder/Claimable"), Tone = Hues.Go, Active = false });
        var done = Facts.Add(new Chip { Text = Terms.Get("Offer/AllTaken"), Tone = Hues.Gold, Active = false });
        _claimableItemStateChanger = new(new SetEnabledStateSwitcher(claimable, false, true) { Duration = 0 });
        _allClaimedItemStateChanger = new(
            new SetEnabledStateSwitcher(done, false, true) { Duration = 0 }, new SetEnabledStateSwitcher(AdWatchItemView, true, false) { Duration = 0 });
        Body.Add(new Row(Gaps.M) { Padding = new(Gaps.S, 0), Children = [_videosWatchedText, AdWatchItemView] }, 0);
    }

    public ShopItemView AdWatchItemView { get; }
    public string VideosWatchedFormatTerm { get; init; } = "AdLadder/Watched";

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        base.Init(items, economy);
        if (Offer is AdLadderOfferFeatureContent ladder)
            Show(AdWatchItemView, ladder.AdWatchItem.Create(1), economy);
        UpdateCellStates();
    }

    public void UpdateCellStates()
    {
        if (Wallet.Economy.GetItem(Offer) is not TieredCurrencyItem watched)
            return;
        _videosWatchedText.Text = Terms.Format(VideosWatchedFormatTerm, watched.Amount);
        var cells = ShopItemCells.GetItemViews();
        foreach (var (step, cell) in cells.Index())
            if (cell is AdLadderShopItemView row && row.GetItem() is IProductItem product)
                row.SetState(watched.Amount >= product.Price.Amount, watched.IsTierClaimed(step), animated: Shown);
        _claimableItemStateChanger.SetStateAnimated(cells.Any(cell => cell is AdLadderShopItemView { IsOpen: true }), this);
        _allClaimedItemStateChanger.SetStateAnimated(Enumerable.Range(0, cells.Count).All(watched.IsTierClaimed), this);
    }
}
