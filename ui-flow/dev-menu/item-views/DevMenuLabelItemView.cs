/*
 * Shows a wrapped text that Write takes from the item. GetHeight runs the same Write on a spare
 * label, so measuring leaves the shown one untouched.
 */
namespace Vistrel;

public class DevMenuLabelItemView : DevMenuContentItemView
{
    public DevMenuLabelItemView() => Add(Text);

    protected Label Text { get; } = new() { Style = Fonts.Body, Wrap = true, AlignDown = Align.Center, Margins = new(Gaps.XS) };

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is DevMenuLabelItem label)
            Write(label, Text);
    }

    /// <summary>
    /// The text wraps within the row less its side margins; the vertical margins are added
    /// afterwards.
    /// </summary>
    public override float GetHeight(DevMenuItem item, int index) => item is DevMenuLabelItem label
        ? Write(label, new() { Wrap = true }).Measure(RowWidth - Text.Margins.Across).Y + Text.Margins.Down
        : base.GetHeight(item, index);

    static Label Write(DevMenuLabelItem item, Label text)
    {
        text.Text = item.GetTextFunc?.Invoke() ?? "";
        text.Style = Fonts.Body.At(item.GetTextSize());
        return text;
    }
}
