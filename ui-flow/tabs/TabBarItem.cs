namespace Vistrel;

/// The button of a place in the tab bar: its picture, its name, and a badge when something waits there.
public sealed class TabBarItem : Button, IClickableItemView
{
    const float Small = 80, Large = 104;

    readonly Image _icon = new() { Solid = false, Anchor = Anchor.Top, Pivot = new(0.5f), Offset = new(0, -56), Size = new(Small) };
    readonly Label _title = new()
    {
        Style = Fonts.Small,
        Anchor = Anchor.FillBottom,
        Offset = new(0, 20),
        Height = 36,
        Align = Align.Center,
        Margins = new(4, 0),
    };
    readonly MoveTargetScript _target = new();
    readonly StateChanger<TabBarState> _stateChanger;
    Action<IClickableItemView>? _onClickAction;
    Tween? _rising, _sizing;
    float _risen;
    SKColor _color;
    bool _chosen, _touchesMarker, _dividerVisible = true;

    public TabBarItem()
    {
        Grow = 1;
        Children = [_icon, _title, NotificationItem];
        _icon.Add(_target);
        _stateChanger = new(
            new SetColorStateSwitcher(_title, Hues.Quiet, Hues.Ink, Hues.Off) { Duration = 0.2f },
            new SetCanvasGroupAlphaStateSwitcher(_icon, 1, 1, 0.4f) { Duration = 0.2f });
        Clicked += OnClick;
    }

    public NotificationItem NotificationItem { get; } = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Offset = new(50, -24) };

    public float SelectedMinimumWidth { get; set; } = 200;
    public float SelectedMinimumHeight { get; set; } = Sizes.TabBar;

    /// Set off when the place becomes the chosen one before the player's eyes.
    public ITriggerEffect? SelectEffect { get; set; } = new PlayAudioTriggerEffect("Click");

    /// The room that the bar's marker takes on this button.
    public new float Width => Math.Max(SelectedMinimumWidth, Area.Width);

    /// What flies to the page lands on its picture.
    public MoveTargetHandle MoveTarget { set => _target.Init(value); }

    /// The marker stands where its divider would be.
    internal bool TouchesMarker { set => Paint(ref _touchesMarker, value); }

    /// `color` lies behind the picture while the place is not the chosen one; a transparent one leaves the bar's paper.
    public void Init(Picture? icon, string title, SKColor color)
    {
        _icon.Picture = icon;
        _title.Text = title;
        Paint(ref _color, color);
    }

    public void SetSelected(bool selected, float duration)
    {
        Paint(ref _chosen, selected);
        var look = !Enabled ? TabBarState.Disabled : selected ? TabBarState.Selected : TabBarState.Normal;
        _icon.DieCut = selected;
        _rising?.Stop();
        _rising = new Tween(this, _risen, selected ? 1 : 0, duration, Rise, Ease.OutBack);
        SetToSizeCoroutine(selected ? SelectedMinimumWidth : 0, selected ? SelectedMinimumHeight : 0, duration);
        if (duration <= 0)
        {
            _stateChanger.SetState(look);
            return;
        }
        _stateChanger.SetStateAnimated(look, this);
        if (selected)
            SelectEffect?.Trigger();
    }

    /// A place that is still locked is pale and takes no tap.
    public void SetEnabled(bool enabled)
    {
        Enabled = enabled;
        _stateChanger.SetState(!enabled ? TabBarState.Disabled : _chosen ? TabBarState.Selected : TabBarState.Normal);
    }

    public void SetDividerVisible(bool visible) => Paint(ref _dividerVisible, visible);

    public void OnClick() => Guard.CallAll(_onClickAction, this);

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;

    /// Moves the least size that the button takes in the bar.
    public Tween SetToSizeCoroutine(float width, float height, float duration)
    {
        _sizing?.Stop();
        var from = new Vector2(MinWidth, MinHeight);
        return _sizing = new Tween(this, 0, 1, duration, way =>
        {
            MinWidth = Calc.Mix(from.X, width, way);
            MinHeight = Calc.Mix(from.Y, height, way);
        }, Ease.Linear);
    }

    protected override void StateChanged(ButtonState state, bool instant) =>
        _icon.Scale = new(state switch { ButtonState.Pressed => 0.92f, ButtonState.Highlighted => 1.06f, _ => 1 });

    protected override void Draw(SKCanvas canvas)
    {
        if (_chosen)
            return;
        if (_color.Alpha > 0)
            canvas.Box(SKRect.Inflate(Area, -Gaps.XS, -Gaps.XS), Radii.Card, _color);
        if (_dividerVisible && !_touchesMarker)
            canvas.Stroke(Hues.Sand, 4, Area.Right, Gaps.L, Area.Right, Area.Bottom - Gaps.L);
    }

    /// 1: the picture is large and looks over the edge of the bar.
    void Rise(float part)
    {
        _risen = part;
        _icon.Size = new(Calc.MixFree(Small, Large, part));
        _icon.Shift = new(0, 34 * part);
        // What waits on the chosen page is seen there.
        NotificationItem.Alpha = 1 - Math.Clamp(part, 0, 1);
    }
}
