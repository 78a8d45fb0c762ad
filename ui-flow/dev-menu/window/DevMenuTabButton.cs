/*
 * Shows a tab's name and icon, and reports a press to the registered action. The action gets the
 * button itself, from which GetItem leads back to the tab.
 */
namespace Vistrel;

public sealed class DevMenuTabButton : DevMenuItemView, IItemView<DevMenuTabData>
{
    readonly Label _tabNameText = new() { Style = Fonts.Small.In(Hues.Ink), Align = Align.Center };
    readonly Image _icon = new() { Height = 60, Fit = Fit.Inside };
    readonly Key _button;
    Action<IClickableItemView>? _clicked;
    DevMenuTabData? _data;

    public DevMenuTabButton()
    {
        Height = Sizes.Button;
        Add(_button = new(new Column(0) { Padding = Gaps.XS, Justify = Align.Center, Children = [_icon, _tabNameText] }));
        // The action is read at the press, so it can be set or removed after construction; with
        // none, a press does nothing.
        _button.Clicked += () => _clicked?.Invoke(this);
    }

    public void Init(DevMenuTabData data)
    {
        _data = data;
        _tabNameText.Text = data.Name;
        _icon.Picture = data.Icon;
        // Without a picture the image is switched off.
        _icon.Active = data.Icon != null;
    }

    /// <summary>
    /// Null until Init has run.
    /// </summary>
    public DevMenuTabData? GetItem() => _data;

    public void SetSelected(bool selected) => _button.Tone = selected ? Hues.Gold : Hues.Paper;

    /// Takes the place of the action before.
    public override void RegisterCallback(Action<IClickableItemView> action) => _clicked = action;

    public override void UnregisterCallback() => _clicked = null;

    sealed class Key(Node2D face) : SlabButton(Hues.Paper, Radii.Cell, 10, face);
}
