/*
 * Pairs a button's label with its action, which may be null.
 */
namespace Vistrel;

public class DevMenuButtonItem(Action? onClickAction, string label) : DevMenuItem
{
    public Action? OnClickAction => onClickAction;
    public string Label => label;
}
