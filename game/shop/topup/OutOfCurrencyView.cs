namespace Wendlow;

/// Something has run out: says how it comes back by itself, above the ways to more.
public sealed class OutOfCurrencyView : SectionPopupView
{
    /// The name of the carousel, which has a place of its own below the others.
    public const string OffersSection = "Offers";

    readonly Bar _bar = new() { Height = 36 };
    readonly RechargingEconomyItemView? _counter;
    readonly ScriptableObjectItemConfig _currency;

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
                SetRemainingTime = new I2TextSetRemainingTime(time) { TotalFormat = "OutOfCurrency/Time" },
            };
            words.Add(_counter);
        }
        words.Add(new Label { Text = Terms.Get($"OutOfCurrency/{currency.TypeName}Hint"), Style = Fonts.Body.In(Hues.Quiet), Wrap = true });
        TypedViewContainers = [new(OffersSection, Offers)];
        Popup = new(Terms.Get($"OutOfCurrency/{currency.TypeName}")) { Children = [new Row(Gaps.M) { Children = [icon, words] }, ViewContainer, Offers] };
    }

    /// Off while there are none.
    public Node2D Offers { get; } = new Column();

    protected override void Appeared()
    {
        base.Appeared();
        _counter?.Init(Wallet.Economy, _currency);
    }

    /// The bar runs with the time beside it: to the next refill, not to a full stock.
    void ShowWait(IRechargingItemConfig refill) => _bar.Value = refill.TimePerUnit.Ticks > 0 ? 1 - (float)(_counter!.TimeUntilNext / refill.TimePerUnit) : 0;
}
