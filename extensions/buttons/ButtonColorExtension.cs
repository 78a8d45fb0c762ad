using static Olvix.ButtonTemplate;

namespace Olvix;

/// Which of the theme's colours a button's colour means.
public static class ButtonColorExtension
{
    public static SKColor GetColor(this ButtonColor color) => color switch
    {
        ButtonColor.Green => Hues.Go,
        ButtonColor.Blue => Hues.Info,
        ButtonColor.Red => Hues.Alert,
        ButtonColor.Orange => Hues.Play,
        ButtonColor.Yellow => Hues.Gold,
        // `Hues.Off` is grey, but looks as if the button could not be pressed.
        ButtonColor.Gray => Hues.Paper,
        ButtonColor.Custom => SKColors.Black,
        _ => throw new NotImplementedException($"No color assigned for preset {color}"),
    };

    /// Each colour of a slab is painted once and kept, so a button changes in a few steps.
    internal static SKColor BlendInSteps(SKColor from, SKColor to, float weight)
    {
        const int Steps = 8;
        return Calc.Blend(from, to, MathF.Round(weight * Steps) / Steps);
    }
}
