/*
 * Turns the count of watched films into the look of the whole ladder. `Show` writes the count,
 * sets each step's state from its price and its claimed tier, and then switches the two chips and
 * the film button.
 */
namespace Wendlow;

/// How many films she has watched for a ladder, and the button that shows the next. `Show` also brings the ladder's steps up to date.
public sealed class AdLadderProgress : Row
{
    readonly Label _videosWatchedText = new() { Style = Fonts.Heading, Grow = 1 };
    readonly BoolStateChanger _claimableItemStateChanger, _allClaimedItemStateChanger;

    /// Among the `facts` it says that a reward waits, or that all are taken.
    public AdLadderProgress(EconomyAssets items, Row facts) : base(Gaps.M)
    {
        var price = new PriceButtonItemView(items.RowVisuals, height: 104) { Width = 340 };
        AdWatchItemView = new() { PriceItemView = price, PurchaseButton = price.Button, Children = [price] };
        var claimable = facts.Add(new Chip { Text = Terms.Get("AdLadder/Claimable"), Tone = Hues.Go, Active = false });
        var done = facts.Add(new Chip { Text = Terms.Get("Offer/AllTaken"), Tone = Hues.Gold, Active = false });
        _claimableItemStateChanger = new(new SetEnabledStateSwitcher(claimable, false, true) { Duration = 0 });
        // One state drives both switchers in opposite directions: once all steps are claimed, the
        // chip appears and the film button goes.
        _allClaimedItemStateChanger = new(
            new SetEnabledStateSwitcher(done, false, true) { Duration = 0 }, new SetEnabledStateSwitcher(AdWatchItemView, true, false) { Duration = 0 });
        Padding = new(Gaps.S, 0);
        Children = [_videosWatchedText, AdWatchItemView];
    }

    public ShopItemView AdWatchItemView { get; }
    public string VideosWatchedFormatTerm { get; set; } = "AdLadder/Watched";

    public void Show(TieredCurrencyItem watched, IReadOnlyList<BaseShopItemView> steps)
    {
        _videosWatchedText.Text = Terms.Format(VideosWatchedFormatTerm, watched.Amount);
        // The place in the list is also the tier's index, as in the controller's `SetTierClaimed`,
        // so the cells have to keep the order of the tiers. With 3 films watched, steps priced 1
        // and 3 are unlocked and one priced 5 is locked.
        foreach (var (step, cell) in steps.Index())
            if (cell is AdLadderShopItemView row && row.GetItem() is IProductItem product)
                row.SetState(watched.Amount >= product.Price.Amount, watched.IsTierClaimed(step), animated: Shown);
        // Comes after the loop, which has just opened or closed the steps.
        _claimableItemStateChanger.SetStateAnimated(steps.Any(cell => cell is AdLadderShopItemView { IsOpen: true }), this);
        _allClaimedItemStateChanger.SetStateAnimated(Enumerable.Range(0, steps.Count).All(watched.IsTierClaimed), this);
    }
}
