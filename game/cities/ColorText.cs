namespace Wendlow;

/// Colours as the service writes them: with or without "#", and the alpha last if there is one.
static class ColorText
{
    public static SKColor ToColor(this string? text, SKColor otherwise, string complaint = "Invalid color code: ")
    {
        var digits = (text ?? "").TrimStart('#');
        var alphaDigits = digits.Length is 4 or 8 ? digits.Length / 4 : 0;
        if (SKColor.TryParse(digits[^alphaDigits..] + digits[..^alphaDigits], out var color))
            return color;
        Log.Error(complaint + text);
        return otherwise;
    }
}
