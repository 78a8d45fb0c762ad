namespace Wendlow;

/// Base of the buttons at the edges of the board that lead to what runs right now: its picture, a badge, and the time that is left.
public abstract class HUDButton : Node2D, ITypedItemView<FeatureContentTuple>, IItemView<FeatureContentTuple>, IClickableItemView, IOnboardingHideable
{
    readonly TimerText _timerText = new();
    readonly Chip _time;
    FeatureContentTuple _item;
    Action? _clicked;

    protected HUDButton(Picture icon, SKColor tone)
    {
        Size = new(Sizes.Tool, Sizes.Tool + 44);
        Button = new ToolButton(icon, tone) { Anchor = Anchor.Top };
        _time = new Chip(_timerText) { Tone = Hues.Night, Height = 46, Anchor = Anchor.Bottom, Active = false };
        Children = [Button, _time];
    }

    public ToolButton Button { get; }

    /// The screen to which it leads.
    public virtual BaseViewController? ViewController { get; init; }

    public string? TypeName => _item.TypeName;

    string ITypedItemView<FeatureContentTuple>.TypeName => TypeName ?? "";

    protected Economy? Economy { get; private set; }

    public virtual void Init(FeatureContentTuple item)
    {
        _item = item;
        if (item.Feature is not IPeriodConfig period)
            return;
        _time.Active = true;
        _timerText.Init(period.EndTime(OlvixApi.AssumedBackendTime));
    }

    /// Comes after the item.
    public virtual void Init(Economy economy) => Economy = economy;

    public FeatureContentTuple GetItem() => _item;

    /// The badge is right before the screen opens.
    public virtual void RegisterCallback(Action<IClickableItemView> action)
    {
        void Click()
        {
            UpdateNotification();
            action(this);
        }
        _clicked += Click;
        Button.Clicked += Click;
    }

    public virtual void UnregisterCallback()
    {
        Button.Clicked -= _clicked;
        _clicked = null;
    }

    public void SetVisibleState(bool visible) => Active = visible;

    public abstract void UpdateNotification();
}
