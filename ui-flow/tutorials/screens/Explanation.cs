/*
 * Stacks a framed picture of fixed height above a wrapped, centred text, which grows into the
 * remaining height and keeps at least 150 for itself.
 */
namespace Vistrel;

/// A picture and a few words on how something works.
public sealed class Explanation : Column
{
    public Explanation(Picture picture, string text) : base(Gaps.M)
    {
        Justify = Align.Center;
        Children =
        [
            new Hollow { Padding = Gaps.L, Children = [new Image(picture) { DieCut = true, Solid = false, Height = 300, Fit = Fit.Inside }] },
            new Label { Text = text, Style = Fonts.Label, Wrap = true, Align = Align.Center, AlignDown = Align.Center, Grow = 1, MinHeight = 150 },
        ];
    }
}
