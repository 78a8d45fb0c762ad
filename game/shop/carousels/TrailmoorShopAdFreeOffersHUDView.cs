/*
 * Shows a card with a heading, the product rows and a countdown of the time without films. The
 * constructor makes the rows column the container of ShopItemCells, so products filled in there
 * land inside the card.
 */
namespace Wendlow;

/// A plain list of products, and how long she is still free of films.
public sealed class TrailmoorShopAdFreeOffersHUDView : OfferListView
{
    readonly TimerText _adFreeTimerText = new() { I2Term = "Offer/AdFreeLeft" };
    readonly BoolStateChanger _adFreeActiveStateChanger;
    readonly Card _card;

    public TrailmoorShopAdFreeOffersHUDView(ItemVisualsHandle cells) : base(cells)
    {
        var rows = new Column(Gaps.S);
        ShopItemCells.SetContainer(rows);
        var time = new Row { Justify = Align.Center, Active = false, Children = [new Chip(_adFreeTimerText) { Tone = Hues.Night }] };
        _adFreeActiveStateChanger = new(new SetEnabledStateSwitcher(time, false, true) { Duration = 0 });
        _card = new Card { Children = [new Label { Text = Terms.Get("Offer/NoFilms"), Style = Fonts.Heading }, rows, time] };
        Children = [_card, LoadingContent];
    }

    /// `amount` is minutes.
    public void UpdateAdFreeState(int amount, bool animated)
    {
        // Time left or one listed product is enough to keep the card. The cells are counted at the
        // moment of the call, so a change of products needs another call.
        _card.Active = amount > 0 || ShopItemCells.GetItemViews().Count > 0;
        _adFreeTimerText.Init(OlvixApi.AssumedBackendTime.AddMinutes(amount));
        if (animated)
            _adFreeActiveStateChanger.SetStateAnimated(amount > 0, this);
        else
            _adFreeActiveStateChanger.SetState(amount > 0);
    }
}
