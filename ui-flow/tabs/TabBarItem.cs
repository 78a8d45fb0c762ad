namespace Vistrel;

/// The button of a place in the tab bar: its picture, its name, and a badge when something waits there.
public sealed class TabBarItem : Button, IClickableItemView
{
    const float Small = 80, Large = 104;

    readonly Image _icon = new() { Solid = false, Anchor = Anchor.Top, Pivot = new(0.5f), Offset = new(0, -56), Size = new(Small) };
    readonly Label _title = new() { Anchor = Anchor.FillBottom, Offset = new(0, 20), Height = 36, Align = Align.Center, Margins = new(4, 0) };
    readonly MoveTargetScript _target = new();
    Action<IClickableItemView>? _onClickAction;
    Tween? _growing;
    float _chosen;

    public TabBarItem()
    {
        Grow = 1;
        Children = [_icon, _title, Badge];
        _icon.Add(_target);
        Clicked += () => Guard.CallAll(_onClickAction, this);
        Show(0);
    }

    public NotificationItem Badge { get; } = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Offset = new(50, -24) };

    public void Init(Picture? icon, string title, MoveTargetHandle target)
    {
        _icon.Picture = icon;
        _title.Text = title;
        _target.Init(target);
    }

    public void SetSelected(bool selected, float duration)
    {
        _growing?.Stop();
        _growing = new Tween(this, _chosen, selected ? 1 : 0, duration, Show, Ease.OutBack);
        _title.Style = selected ? Fonts.Small.In(Hues.Ink) : Fonts.Small;
        _icon.DieCut = selected;
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;

    protected override void StateChanged(ButtonState state, bool instant)
    {
        _icon.Alpha = state == ButtonState.Disabled ? 0.5f : 1;
        _icon.Scale = new(state == ButtonState.Pressed ? 0.92f : 1);
    }

    /// 1: the picture is large and looks over the edge of the bar.
    void Show(float chosen)
    {
        _chosen = chosen;
        _icon.Size = new(Calc.MixFree(Small, Large, chosen));
        _icon.Shift = new(0, 34 * chosen);
        Badge.Shift = new(0, 40 * chosen);
    }
}
