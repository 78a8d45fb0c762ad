using static Vistrel.NotificationTemplate;

namespace Vistrel;

/// Which of the theme's colours a badge's colour means.
public static class NotificationColorExtension
{
    public static SKColor GetColor(this TemplateColor color) => color switch
    {
        TemplateColor.Red => Hues.Alert,
        TemplateColor.Green => Hues.Go,
        TemplateColor.Custom => SKColors.Black,
        _ => throw new NotImplementedException($"No color assigned for preset {color}"),
    };
}
