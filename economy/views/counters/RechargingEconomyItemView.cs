namespace Tallymar;

/// A balance that grows back, with the time until there is more. The bar moves on between two steps.
public class RechargingEconomyItemView : RefreshingEconomyItemView
{
    IRechargingItemConfig? _config;
    TimeSpan _lastTimeSpan;
    Tween? _easing;

    /// Seconds between two looks at the clock.
    public float UpdateInterval { get; init; } = 1;

    /// Holds until the view follows a type that grows back.
    public RechargableItemConfig? ItemConfig { init => _config = value; }

    public ISetRemainingTime? SetRemainingTime { get; init; }
    public ISetProgress? SetProgress { get; init; }
    public BoolStateChanger? FullStateChanger { get; init; }

    /// Above 1 the countdown runs to the next of so many equal steps of the maximum.
    public int DivideAmountForNext { get; init; } = 1;

    /// Off: the time stands still, and the bar moves only with the number, which still follows.
    public bool UpdateEnabled { get; set; } = true;

    /// Not above zero when nothing is on its way.
    public TimeSpan TimeUntilNext => _config != null && Balance is { } item && !_config.IsFull(item) ? Next(_config, item) - Now : TimeSpan.Zero;

    RechargingItem? Balance => (Economy?.GetItem(Factory) ?? Item) as RechargingItem;
    DateTime Now => Economy?.Now ?? DeviceClock.Utc;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        _config = itemFactory as IRechargingItemConfig ?? _config;
        base.Init(economy, itemFactory);
        ShowTime();
    }

    /// Lets the time shown run to the real one, after something has shortened the wait.
    public void CountToActualTime(float duration)
    {
        var from = _lastTimeSpan;
        var to = _lastTimeSpan = TimeUntilNext;
        _easing?.Stop();
        _easing = new Tween(this, 0, 1, duration, t => SetRemainingTime?.SetRemainingTime(from + (to - from) * t, _config), Ease.Linear);
    }

    protected override void SetAmountText(int amount) => AmountText?.Text = OutOf(amount, _config?.MaxAmount);

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        if (Economy == null || _config == null)
            return;
        SetProgress?.SetProgress(LimitedEconomyItemView.Share(amount, _config.MaxAmount));
        FullStateChanger?.SetState(amount >= _config.MaxAmount);
    }

    protected override void Appeared()
    {
        base.Appeared();
        ShowTime();
        Every(UpdateInterval, ShowTime);
    }

    DateTime Next(IRechargingItemConfig config, RechargingItem item)
    {
        if (DivideAmountForNext <= 1)
            return config.TimeNext(item);
        var step = Math.Max(1, config.MaxAmount / DivideAmountForNext);
        return config.TimeTarget(item, Math.Min(config.MaxAmount, item.Amount - item.Amount % step + step));
    }

    void ShowTime()
    {
        if (_config == null || Balance is not { } item || IsCounting || !UpdateEnabled || _easing is { Running: true })
            return;
        _lastTimeSpan = TimeUntilNext;
        SetRemainingTime?.SetRemainingTime(_lastTimeSpan, _config);
        var fill = _config.Progress(item, Now);
        // What is on its way counts, too, as a part of a unit: by the share of the bar.
        base.SetAmount(item.Amount + fill);
        SetProgress?.SetProgress(fill);
        FullStateChanger?.SetState(_config.IsFull(item));
    }
}
