namespace Wendlow;

/// Something has run out: says when there is more of it.
public sealed class OutOfCurrencyView : DOTweenViewPopupAnimation
{
    readonly Bar _bar = new() { Height = 56 };
    readonly Label _time = new() { Style = Fonts.Label, Align = Align.Center };
    readonly Label _message = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center };
    readonly Image _icon = new() { DieCut = true, Solid = false, Size = new(220) };
    IRechargingItemConfig? _refill;

    public OutOfCurrencyView()
    {
        Counter = new()
        {
            SetProgress = new ImageFillSetProgress(_ => ShowWait()),
            SetRemainingTime = new I2TextSetRemainingTime(_time) { TotalFormat = "OutOfCurrency/Time" },
        };
        Popup = new() { Children = [new Row { Justify = Align.Center, Children = [_icon] }, _bar, _time, _message, HelpButton, Counter] };
    }

    public PushButton HelpButton { get; } = new(Terms.Get("OutOfCurrency/Help"));
    public Button CloseButton => Popup.Close;

    RechargingEconomyItemView Counter { get; }

    public void Init(Economy economy, ScriptableObjectItemConfig currency, bool canHelp)
    {
        var look = (ItemVisualConfig)currency.ItemVisualConfigs[0];
        Popup.Title = Terms.Get($"OutOfCurrency/{currency.TypeName}");
        _icon.Picture = look.Icon;
        _message.Text = Terms.Get(canHelp ? "OutOfCurrency/MeanwhileHelp" : "OutOfCurrency/Meanwhile");
        HelpButton.Active = canHelp;
        _refill = currency as IRechargingItemConfig;
        Counter.Init(economy, currency);
    }

    /// The bar runs with the time beside it: to the next refill, not to a full stock.
    void ShowWait() => _bar.Value = _refill is { TimePerUnit.Ticks: > 0 } refill ? 1 - (float)(Counter.TimeUntilNext / refill.TimePerUnit) : 0;
}
