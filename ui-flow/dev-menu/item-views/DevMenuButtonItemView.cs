/*
 * Shows a button item as a row. The click reads `Item` anew, so the one subscription made in the
 * constructor also serves items bound later.
 */
namespace Vistrel;

public class DevMenuButtonItemView : DevMenuContentItemView
{
    readonly PushButton _button = new("", Hues.Info) { Height = ControlHeight, Anchor = Anchor.FillAcross };

    public DevMenuButtonItemView()
    {
        Add(_button);
        _button.Clicked += () => (Item as DevMenuButtonItem)?.OnClickAction?.Invoke();
    }

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is DevMenuButtonItem button)
            _button.Text = button.Label;
    }
}
