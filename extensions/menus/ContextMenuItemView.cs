/*
 * Shows one menu item as a small button and passes its clicks, with the row itself, to the
 * registered callbacks, which can ask `GetItem` what was chosen.
 */
namespace Olvix;

public sealed class ContextMenuItemView : Node2D, IClickableItemView, IItemView<ContextMenuItem>
{
    readonly PushButton _button = new() { Height = Sizes.SmallButton };
    readonly ButtonTemplate _template;
    ContextMenuItem _item = new();
    Action<IClickableItemView>? _onClickAction;

    public ContextMenuItemView()
    {
        _template = _button.Add(new ButtonTemplate(_button));
        // The field is read at each click, so callbacks registered later are called too.
        _button.Clicked += () => Guard.CallAll(_onClickAction, this);
        Children = [_button];
    }

    public void Init(ContextMenuItem item)
    {
        _item = item;
        _button.Text = item.Text;
        _template.Color = item.Color;
        _template.SetColor();
        Active = item.Enabled;
    }

    public ContextMenuItem GetItem() => _item;

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    /// <summary>
    /// Drops all callbacks together, not a single one.
    /// </summary>
    public void UnregisterCallback() => _onClickAction = null;
}
