namespace Vistrel;

/// A switch of the developer menu. Its label may tell how it stands.
public class DevMenuToggleItem(Action<bool>? onClickAction, Func<bool> getState, string enabledLabel, string disabledLabel) : DevMenuItem
{
    public DevMenuToggleItem(Action<bool>? onClickAction, Func<bool> getState, string label) : this(onClickAction, getState, label, label)
    {
    }

    public Action<bool>? OnToggleAction => onClickAction;
    public Func<bool> GetState => getState;
    public Func<string> LabelFunc => () => getState() ? enabledLabel : disabledLabel;
}
