namespace Vistrel;

/// A button of the developer menu.
public class DevMenuButtonItem(Action? onClickAction, string label) : DevMenuItem
{
    public Action? OnClickAction => onClickAction;
    public string Label => label;
}
