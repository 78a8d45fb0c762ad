namespace Olvix;

/// The colours that menus and offers name for their buttons. The numbers stand in their data.
public enum ButtonColor
{
    Green = 0,
    Blue = 1,
    Red = 2,
    Orange = 3,
    Yellow = 4,
    Gray = 5,
    Custom = 99,
}

/// Which of the game's own colours is meant.
public static class ButtonColorExtension
{
    public static SKColor GetColor(this ButtonColor color, SKColor custom = default) => color switch
    {
        ButtonColor.Green => Hues.Go,
        ButtonColor.Blue => Hues.Info,
        ButtonColor.Red => Hues.Alert,
        ButtonColor.Orange => Hues.Play,
        ButtonColor.Yellow => Hues.Gold,
        ButtonColor.Gray => Hues.Paper,
        ButtonColor.Custom => custom,
        _ => throw new NotImplementedException($"No color assigned for preset {color}"),
    };
}
