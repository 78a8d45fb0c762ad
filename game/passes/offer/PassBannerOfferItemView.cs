/*
 * Shows the travel pass as a shop banner whose picture and button both lead to the home flow
 * instead of a purchase. The constructor builds the card and hooks up the picture; Init with an
 * item then either destroys the banner, if no better pass can be had, or fills its texts and hooks
 * up the button.
 */
namespace Wendlow;

/// The travel pass among the banners of the shop. It sells nothing itself, but leads to the offer.
public sealed class PassBannerOfferItemView : ShopBundleItemView
{
    readonly TravelPassEventContent _passEventContent;
    readonly FlowStackHandle _flowStackHandle;
    readonly PushButton _claimButton = new(Terms.Get("Pass/Look"), Hues.Info) { Size = new(320, 104) };
    readonly Label _stockText = new() { Style = Fonts.Body };
    readonly Label _totalDiceText = new() { Style = Fonts.Label };
    readonly ClickListeners _listeners;

    public PassBannerOfferItemView(TravelPassEventContent passEventContent, FlowStackHandle flowStackHandle) : base(new(new Node()))
    {
        _passEventContent = passEventContent;
        _flowStackHandle = flowStackHandle;
        _listeners = new(_claimButton);
        var texts = new Column { Grow = 1, Children = [_totalDiceText, _stockText] };
        var card = Add(new BannerCard(heap: 1, new Node2D { Width = Gaps.XS }, texts, _claimButton) { Tone = Hues.Event, Icon = Icons.DiamondPass });
        card.Title.SetText(Terms.Get("Diamond Travel Pass"));
        // This handler is attached once and outside _listeners, so the Clear in AssignButtons
        // leaves it alone.
        card.Picture.Add(ScaleOnInput.ButtonFor(card.Title)).Clicked += OpenOffer;
    }

    /// Whether there is still a better pass to be had.
    public static bool IsWanted(TravelPassEventContent pass) => pass.IsActive && WendlowUserDataManager.GetPassTierType() != PassTierType.Tier2;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        // The check runs only on Init, after the base has taken the item. With the Tier2 pass
        // owned or the event inactive, the banner goes and its texts stay unset.
        if (!IsWanted(_passEventContent))
        {
            Destroy();
            return;
        }
        _stockText.Text = _passEventContent.StockDiceText;
        _totalDiceText.Text = Terms.Get("PassOfferText4").Replace("[x]", _passEventContent.PassTotalDiceContent.ToString());
        AssignButtons();
    }

    /// It lists no goods and shows no price.
    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
    }

    public void AssignButtons()
    {
        // Init may run more than once; without clearing first, one click would then call OpenOffer
        // several times.
        _listeners.Clear();
        _listeners.Add(OpenOffer);
    }

    void OpenOffer() => _flowStackHandle.FlowStack?.GoHome(new FlowPathStep(ActionNames.PassBannerButton));
}
