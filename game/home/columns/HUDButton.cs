namespace Wendlow;

/// Base of the buttons at the edges of the board that lead to what runs right now: its picture, a badge, and the time that is left.
public abstract class HUDButton : Node2D, ITypedItemView<FeatureContentTuple>, IItemView<FeatureContentTuple>, IClickableItemView, IOnboardingHideable
{
    /// A button with the countdown under it.
    public const float FullHeight = Sizes.Tool + 44;

    readonly Chip? _time;
    readonly ClickListeners _listeners;
    FeatureContentTuple _item;

    protected HUDButton(Picture icon, SKColor tone) : this(icon, tone, new TimerText())
    {
    }

    protected HUDButton(Picture icon, SKColor tone, TimerText? timerText)
    {
        Size = new(Sizes.Tool, FullHeight);
        Button = Add(new ToolButton(icon, tone) { Anchor = Anchor.Top });
        _listeners = new(Button);
        TimerText = timerText;
        if (timerText != null)
            _time = Add(CountdownChip(timerText));
    }

    public ToolButton Button { get; }

    /// The higher, the earlier it stands among its neighbours, but what calls comes first.
    public int Priority { get; init; }

    /// Never, unless what it leads to has a period.
    public DateTime Ends { get; private set; }

    public virtual BaseViewController? ViewController { get; init; }

    public virtual string? TypeName => _item.TypeName;

    /// Something behind it waits for the player.
    public virtual bool Calls => Button.Badge.Text != "";

    string ITypedItemView<FeatureContentTuple>.TypeName => TypeName ?? "";

    protected Economy? Economy { get; private set; }
    protected TimerText? TimerText { get; }
    protected NotificationItem NotificationItem => Button.Badge;

    /// For the foot of a button; off until there is something to count. Its size is fixed, so that a ticking second moves nothing else.
    public static Chip CountdownChip(TimerText timerText) => new(timerText) { Tone = Hues.Night, Size = new(156, 46), Anchor = Anchor.Bottom, Active = false };

    public virtual void Init(FeatureContentTuple item)
    {
        _item = item;
        var period = item.Feature as IPeriodConfig;
        Ends = period?.EndTime(OlvixApi.AssumedBackendTime) ?? DateTime.MaxValue;
        if (period == null)
            HideCountdown();
        else if (TimerText == null)
            Log.Info($"Timer text not assigned on {this}");
        else
            CountDownTo(Ends);
    }

    /// Called once the item is set, and for a door, which has no item.
    public virtual void Init(Economy economy) => Economy = economy;

    public virtual FeatureContentTuple GetItem() => _item;

    /// Brings the badge up to date before the screen opens.
    public virtual void RegisterCallback(Action<IClickableItemView>? action) => _listeners.Add(() =>
    {
        UpdateNotification();
        action?.Invoke(this);
    });

    public virtual void UnregisterCallback() => _listeners.Clear();

    public void SetVisibleState(bool visible) => Active = visible;

    public abstract void UpdateNotification();

    protected void CountDownTo(DateTime end)
    {
        Ends = end;
        _time?.Active = true;
        TimerText?.Init(end);
    }

    protected void HideCountdown() => _time?.Active = false;
}
