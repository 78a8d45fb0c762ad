/*
 * Holds one centred, wrapping label of newspaper text, which `Init` replaces on each call.
 */
namespace Wendlow;

public sealed class HeadlineItemView : Column
{
    readonly Label _headlineText = new() { Style = Fonts.Label, Align = Align.Center, Wrap = true };

    public HeadlineItemView() => Children = [_headlineText];

    public void Init(string headline) => _headlineText.Text = headline;
}
