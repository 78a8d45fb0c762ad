namespace Vistrel;

/// Shows a toggle item. Binding it switches nothing.
public class DevMenuToggleItemView : DevMenuContentItemView
{
    readonly AnimatedToggle _toggle = new();
    readonly Label _label = new() { Style = Fonts.Body, Wrap = true, Grow = 1 };

    public DevMenuToggleItemView()
    {
        Add(new Row(Gaps.S) { MinHeight = ControlHeight, Align = Align.Center, Children = [_label, _toggle] });
        _toggle.Changed += on =>
        {
            if (Item is not DevMenuToggleItem toggle)
                return;
            toggle.OnToggleAction?.Invoke(on);
            // The action may have refreshed the tab, and given this view another item.
            if (Item == toggle)
                _label.Text = toggle.LabelFunc();
        };
    }

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is not DevMenuToggleItem toggle)
            return;
        _toggle.On = toggle.GetState();
        _label.Text = toggle.LabelFunc();
    }
}
