/*
 * Binding copies the item's current text into the field, and a press of the button passes on
 * whatever the field holds by then. The field's own height and the height reported to a list both
 * come from HeightOf, so they are reckoned alike.
 */
namespace Vistrel;

/// Shows an input item: a field as high as its text, and the button that hands the text over.
public class DevMenuInputItemView : DevMenuContentItemView
{
    const float ButtonWidth = 160;

    readonly Field _input = new() { Grow = 1 };
    readonly PushButton _setButton = new("Set") { Width = ButtonWidth, Height = ControlHeight };

    public DevMenuInputItemView()
    {
        Add(new Row(Gaps.S) { Align = Align.Center, Children = [_input, _setButton] });
        // Item is looked up at the press, so a rebound view serves its present item.
        _setButton.Clicked += () => (Item as DevMenuInputItem)?.SetText(_input.Text);
    }

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is not DevMenuInputItem input)
            return;
        _input.Text = input.GetTextFunc?.Invoke() ?? "";
        _input.Height = HeightOf(input);
        foreach (var label in _input.FindAll<Label>())
            label.Style = label.Style.At(input.GetTextSize());
    }

    public override float GetHeight(DevMenuItem item, int index) => item is DevMenuInputItem input ? HeightOf(input) : base.GetHeight(item, index);

    static float HeightOf(DevMenuInputItem item)
    {
        // The width is unlimited, so only line breaks in the text add height; a short text still
        // gets ControlHeight.
        var text = new Label { Text = item.GetTextFunc?.Invoke() ?? "", Style = Fonts.Body.At(item.GetTextSize()) };
        return Math.Max(ControlHeight, text.Measure(float.PositiveInfinity).Y + 2 * Gaps.S);
    }
}
