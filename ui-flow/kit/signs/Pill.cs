/*
 * Shows an icon, an amount and an optional plus button on a dark rounded patch. The button exists
 * even without a plus, but is switched off.
 */
namespace Vistrel;

/// A balance over the scene, perhaps with a plus, which its owner lets lead to more of it.
public sealed class Pill : Node2D
{
    public Pill(Picture icon, bool plus = false)
    {
        Size = new(plus ? 270 : 220, Sizes.Pill);
        More = new MarkButton(Mark.More) { Anchor = Anchor.Right, Offset = new(-6, 0), Size = new(54, 56), Active = plus };
        Children =
        [
            Amount = new Label { Style = Fonts.Number.In(SKColors.White), Align = Align.Center,
                Margins = new(Sizes.Pill * 0.96f, 0, plus ? Sizes.Pill * 1.04f : Gaps.M, 0) },
            Icon = new Image(icon) { DieCut = true, Solid = false, Anchor = Anchor.Left, Pivot = new(0.5f), Offset = new(Sizes.Pill * 0.32f, 0),
                Size = new(Sizes.Pill * 1.16f) },
            More,
        ];
    }

    public MarkButton More { get; }
    public Label Amount { get; }
    public Image Icon { get; }
    public string Text { get => Amount.Text; set => Amount.Text = value; }

    protected override void Draw(SKCanvas canvas) => Surface.Patch(Hues.Night.Fade(0.82f), Area.Height / 2).Draw(canvas, Area);
}
