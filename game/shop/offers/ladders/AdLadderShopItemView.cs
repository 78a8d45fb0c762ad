/*
 * Shows one step as locked, unlocked or claimed. `Init` writes how many films it needs, and
 * `AdLadderProgress.Show` then calls `SetState` whenever the count or the claims may have changed.
 * Only an unlocked step is open.
 */
namespace Wendlow;

/// A step of the ladder of films, which says how many it needs.
public sealed class AdLadderShopItemView : StepRow
{
    readonly StateChanger<AdLadderItemState> _unlockedStateChanger;
    readonly Label _videoAmountText;

    public AdLadderShopItemView(EconomyAssets items) : base(items)
    {
        _unlockedStateChanger = new(StepLooks());
        _videoAmountText = Texts.Add(new Label { Style = Fonts.Small });
    }

    public string VideoAmountFormatTerm { get; init; } = "AdLadder/Needs";

    public AdLadderItemState CurrentState => _unlockedStateChanger.CurrentState;

    public override void Init(IEconomyItem item)
    {
        if (item is IProductItem product)
            _videoAmountText.Text = Terms.Format(VideoAmountFormatTerm, product.Price.Amount);
        base.Init(item);
    }

    public void SetState(bool unlocked, bool claimed, bool animated)
    {
        // Locked goes before claimed: a step priced 5 with 3 films watched is locked, even if its
        // tier is marked as claimed.
        var state = !unlocked ? AdLadderItemState.Locked : claimed ? AdLadderItemState.Claimed : AdLadderItemState.Unlocked;
        if (animated)
            _unlockedStateChanger.SetStateAnimated(state, this);
        else
            _unlockedStateChanger.SetState(state);
        SetOpen(state == AdLadderItemState.Unlocked);
    }

    /// The films are not spent, so the button names no price.
    protected override void ShowPrice(Economy economy, IProductItem product)
    {
        base.ShowPrice(economy, product);
        // Set after the base's call so that these values stand. The price view needs both its text
        // and its icon, or this throws.
        PriceItemView!.AmountText!.Text = Terms.Get("AdLadder/Claim");
        PriceItemView.IconImage!.Active = false;
    }
}
