/*
 * Shows a header item's title as a heading; an item of another type leaves the text as it was.
 */
namespace Vistrel;

public class DevMenuHeaderItemView : DevMenuContentItemView
{
    readonly Label _text = new() { Style = Fonts.Heading, AlignDown = Align.Center, Margins = new(Gaps.XS) };

    public DevMenuHeaderItemView() => Add(_text);

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is DevMenuHeaderItem header)
            _text.Text = header.Title;
    }
}
