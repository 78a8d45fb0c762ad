namespace Tallymar;

/// A price on its button, as the game shows it: green for items and gifts, blue for a film, grey for what is too dear or not there yet.
/// What is too dear can still be pressed, so that the screen can say what is missing.
public sealed class PriceButtonItemView : PriceItemView
{
    const string WatchTerm = "Watch";

    readonly PriceButton _button = new();

    /// The place has the pictures of the prices.
    public PriceButtonItemView(ItemVisualsHandle place, float height = Sizes.SmallButton)
    {
        var time = _button.AddText();
        _button.Height = height;
        VisualsHandle = place;
        Button = _button;
        IconImage = _button.IconImage;
        AmountText = _button.PriceText;
        RewardedVideoAmountText = _button.AddText(size: 0.75f);
        RemainingTimeContent = time;
        SetRemainingTime = new TextSetRemainingTime(time);
        AvailableStateChanger = new(new SetButtonInteractable(_button, false, true) { Duration = 0 });
        // The time says it all.
        UnavailableTerm = "";
        Children = [_button];
    }

    /// Both steps in their order.
    public void Show(Economy economy, IEconomyItem price)
    {
        Init(economy, economy.GetFactory(price.TypeName)!);
        Init(price);
    }

    protected override void SetAmountText(int amount)
    {
        var isFilm = Item is RewardedAdPlacementItem;
        FreeTerm = isFilm ? WatchTerm : "Free";
        base.SetAmountText(amount);
        _button.Tone = isFilm ? Hues.Info : CanAffordStateChanger.CurrentState ? Hues.Go : Hues.Off;
    }
}
