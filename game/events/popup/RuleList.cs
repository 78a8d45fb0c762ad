/*
 * Builds one row for each rule when constructed, looking its text up by key.
 */
namespace Wendlow;

/// The rules of an event, each with its picture.
public sealed class RuleList : Column
{
    public RuleList(params IReadOnlyList<(Picture Icon, string Term)> rules) : base(Gaps.M)
    {
        foreach (var (icon, term) in rules)
        {
            // Growing gives the wrapped text the width that the picture leaves.
            var text = new Label { Text = Terms.Get(term), Style = Fonts.Body, Wrap = true, Grow = 1 };
            Add(new Row(Gaps.M) { Children = [new Image(icon) { Size = new(Sizes.Tool), Fit = Fit.Inside, DieCut = true }, text] });
        }
    }
}
