/*
 * Lays out two cards, one for the daily gifts and one for the ladder of films, above a container
 * that the controller fills with further sections. InitDaily and InitAdLadder build the cells of a
 * card for an offer and finish with the matching update method. After a purchase the update
 * methods alone are called, which refresh prices and steps on the cells that stand. InitDaily also
 * stores the economy that all later updates read.
 */
namespace Wendlow;

/// The day's gifts, the ladder of films, and below them what else a film can buy.
public sealed class ShopVideosFragmentView : View
{
    readonly ItemViewPool<VideosFragmentDailyItem> _dailyCells;
    readonly ItemViewPool<AdLadderShopItemView> _ladderCells;
    readonly Card _dailyContainer, _adLadderContainer;
    readonly TimerText _dailyTimer = new() { I2Term = "Offer/EndsIn" }, _adLadderTimer = new() { I2Term = "Offer/EndsIn" };
    readonly AdLadderProgress _progress;
    readonly Grid _page;
    Economy _economy = null!;
    /// <summary>
    /// Null while the offer does not run; the update methods then leave the steps alone.
    /// </summary>
    OfferFeatureContent? _dailyOffer, _adLadderOffer;

    public ShopVideosFragmentView(EconomyAssets items)
    {
        Column gifts = new(Gaps.S), steps = new(Gaps.S);
        var facts = new Row(Gaps.S) { Justify = Align.Center };
        _dailyCells = new(gifts, () => new(items));
        _ladderCells = new(steps, () => new(items));
        _progress = new(items, facts);
        _dailyContainer = new() { Active = false, Children = [Heading("DailyGifts/Title", _dailyTimer), gifts] };
        _adLadderContainer = new() { Active = false, Children = [Heading("AdLadder/Title", _adLadderTimer), _progress, steps, facts] };
        _page = (Grid)Add(ShopTabView.Scrolling(_dailyContainer, _adLadderContainer, ViewContainer)).Content!;
        // Both cards are still hidden here, so the sections start with the width of the whole
        // page.
        ShareRoom();
    }

    public Column ViewContainer { get; } = new(Gaps.M);
    public IReadOnlyList<VideosFragmentDailyItem> FragmentDailyItems => _dailyCells.GetItemViews();
    public IReadOnlyList<AdLadderShopItemView> FragmentAdLadderItems => _ladderCells.GetItemViews();
    public ShopItemView AdWatchItemView => _progress.AdWatchItemView;

    /// Call it before `InitAdLadder`, which uses the same economy. Without an offer the gifts are hidden.
    public void InitDaily(OfferFeatureContent? offer, IFeature? feature, Economy economy)
    {
        _economy = economy;
        _dailyOffer = offer;
        _dailyContainer.Active = offer != null;
        ShareRoom();
        // Without an offer the empty list leaves no gifts from the last one behind.
        _dailyCells.SetForEach(offer?.GetProductItems() ?? [], (product, cell) => cell.Show(product, economy));
        // Hides what surrounds the timer along with it when there is nothing to count down.
        _dailyTimer.Parent!.Active = _dailyTimer.CountDown(feature);
        UpdateDailyCellStates(animate: false);
    }

    /// The last cell is no step: it stays open.
    public void UpdateDailyCellStates(bool animate)
    {
        foreach (var cell in FragmentDailyItems)
            cell.RefreshPrice(_economy);
        // Has to stand before the last cell is taken by index, since without an offer there are no
        // cells. A running offer needs at least one product.
        if (_dailyOffer == null)
            return;
        // The amount of the offer's own item is the number of steps taken. With five gifts the
        // first four are steps, and an amount of 2 means that two of them are done.
        DailyShortRewardItem.ShowSteps([.. FragmentDailyItems.SkipLast(1)], _economy.AmountOf(_dailyOffer), animate);
        FragmentDailyItems[^1].Setup(DailyShortRewardItem.ItemState.CURRENT, sliderVisible: false);
    }

    /// Without an offer the ladder is hidden.
    public void InitAdLadder(AdLadderOfferFeatureContent? offer, IFeature? feature)
    {
        _adLadderOffer = offer;
        _adLadderContainer.Active = offer != null;
        ShareRoom();
        _adLadderTimer.Parent!.Active = _adLadderTimer.CountDown(feature);
        // The film cell keeps its old product without an offer, but it lies in the card that has
        // just been hidden.
        if (offer != null)
            AdWatchItemView.Show(offer.AdWatchItem.Create(1), _economy);
        _ladderCells.SetForEach(offer?.GetProductItems() ?? [], (product, cell) => cell.Show(product, _economy));
        UpdateAdLadderCellStates();
    }

    public void UpdateAdLadderCellStates()
    {
        // The ladder's state lives in a tiered item of the economy; until there is one, the cells
        // stay as they were built.
        if (_adLadderOffer == null || _economy.GetItem(_adLadderOffer) is not TieredCurrencyItem watched)
            return;
        AdWatchItemView.RefreshPrice(_economy);
        foreach (var cell in FragmentAdLadderItems)
            cell.RefreshPrice(_economy);
        _progress.Show(watched, FragmentAdLadderItems);
    }

    /// <summary>
    /// Reads whether the cards are active, so it must be called after that has been set.
    /// </summary>
    void ShareRoom() => _page.Most = _dailyContainer.Active || _adLadderContainer.Active ? ShopTabView.MostOfColumn : ShopTabView.MostOfPage;

    static Row Heading(string term, TimerText timer) => new(Gaps.M)
    {
        Padding = new(Gaps.S, 0),
        Children = [new Label { Text = Terms.Get(term), Style = Fonts.Heading, Grow = 1 }, new Chip(timer) { Tone = Hues.Night }],
    };
}
