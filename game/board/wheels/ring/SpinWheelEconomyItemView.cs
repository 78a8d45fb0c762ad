/*
 * Builds a prize view in its constructor, with a pale disc behind the picture that stays hidden
 * until `Init(bool)` switches it on. `TrailmoorWheelItemSpinner` gives the view its item first,
 * through the inherited `Init`, and then says whether the prize is special.
 */
namespace Wendlow;

/// A prize on its sector: the picture towards the rim, the amount below it. A special one stands on a light of its own.
public sealed class SpinWheelEconomyItemView : EconomyItemView
{
    public SpinWheelEconomyItemView(ItemVisualsHandle visuals, float iconSize, float textSize)
    {
        // The disc is wider than its box: with an `iconSize` of 100 its radius is 62, so it stands
        // out 12 beyond the picture on each side.
        var light = new Sketch((canvas, area) => canvas.Disc(area.MidX, area.MidY, area.Width * 0.62f, SKColors.White.Fade(0.55f)))
        {
            Anchor = Anchor.Top,
            Size = new(iconSize),
            Active = false,
        };
        VisualsHandle = visuals;
        FormatThousands = true;
        // With a `textSize` of 40 this leaves 60 below the picture: 52 for the amount and a gap of
        // 8.
        Size = new(iconSize, iconSize + textSize * 1.5f);
        IconImage = new() { DieCut = true, Solid = false, Anchor = Anchor.Top, Size = new(iconSize) };
        AmountText = new()
        {
            Style = Fonts.Prize.At(textSize),
            Align = Align.Center,
            Anchor = Anchor.FillBottom,
            Margins = new(Gaps.XS, 0),
            Height = textSize * 1.3f,
        };
        SpecialRewardStateChanger = new(new SetEnabledStateSwitcher(light, false, true) { Duration = 0 });
        Children = [light, IconImage, AmountText];
    }

    public BoolStateChanger SpecialRewardStateChanger { get; }

    public void Init(bool isSpecialReward) => SpecialRewardStateChanger.SetState(isSpecialReward);
}
