namespace Wendlow;

/// Colours as the service writes them.
static class ColorText
{
    public static SKColor ToColor(this string? text, SKColor otherwise)
    {
        if (SKColor.TryParse(text, out var color))
            return color;
        Log.Error($"Invalid color code: {text}");
        return otherwise;
    }
}
