namespace Wendlow;

/// She needs more of something: says how it comes with time or by playing, above the quicker ways to it.
public sealed class OutOfCurrencyView : SectionPopupView
{
    /// The name of the carousel, which has a place of its own.
    public const string OffersSection = "Offers";

    readonly Bar _bar = new() { Height = 36 };
    readonly RechargingEconomyItemView? _counter;
    readonly ScriptableObjectItemConfig _currency;
    readonly Label _hint = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true };

    public OutOfCurrencyView(ScriptableObjectItemConfig currency)
    {
        _currency = currency;
        var icon = new Image(currency.ItemVisualConfigs[0].Icon) { DieCut = true, Solid = false, Size = new(170) };
        var words = new Column(Gaps.XS) { Grow = 1 };
        if (currency is IRechargingItemConfig refill)
        {
            var time = words.Add(new Label { Style = Fonts.Label });
            words.Add(_bar);
            _counter = new()
            {
                Free = true,
                SetProgress = new ImageFillSetProgress(_ => ShowWait(refill)),
                SetRemainingTime = new I2TextSetRemainingTime(time) { TotalFormat = "OutOfCurrency/Time", ShowOnlyMinutes = true },
            };
            words.Add(_counter);
        }
        words.Add(_hint);
        TypedViewContainers = [new(OffersSection, Offers)];
        var head = new Row(Gaps.M) { Children = [icon, words] };
        var page = new Sides(Gaps.M, 0.5f) { Justify = Align.Center, Right = [Offers], Children = [head, ViewContainer, Offers] };
        Popup = new() { MostOfHeight = 0.64f, Children = [page] };
    }

    public void Say(string reason)
    {
        Popup.Title = Terms.Get($"OutOfCurrency/{reason}");
        _hint.Text = Terms.Get($"OutOfCurrency/{reason}Hint");
    }

    public Node2D Offers { get; } = new Column();

    /// In a wide window they stand beside the other ways.
    public void ShowOffers(bool any)
    {
        Offers.Active = any;
        Popup.Broad = any ? Sizes.BroadPopup : 0;
    }

    protected override void Appeared()
    {
        base.Appeared();
        _counter?.Init(Wallet.Economy, _currency);
    }

    /// It opens over the locals' prices or the roll button, and what is paid for here must not lie where she still clicks on those.
    /// In an upright window the card with a refill is so high that it would reach the balances.
    protected override void FitWindow() => Popup.Card.Offset = new(0, Canvas.Wide ? 110 : _counter != null ? -Gaps.L : 0);

    /// The bar runs with the time beside it: to the next refill, not to a full stock.
    void ShowWait(IRechargingItemConfig refill) => _bar.Value = refill.TimePerUnit.Ticks > 0 ? 1 - (float)(_counter!.TimeUntilNext / refill.TimePerUnit) : 0;
}
