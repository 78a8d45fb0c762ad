namespace Wendlow;

/// Colours as the service writes them, the alpha last if there is one.
static class ColorText
{
    /// With or without "#".
    public static SKColor ToColor(this string? text, SKColor otherwise, string complaint = "Invalid color code: ")
    {
        if (FromDigits((text ?? "").TrimStart('#')) is { } color)
            return color;
        Log.Error(complaint + text);
        return otherwise;
    }

    /// With "#", or by a colour's common name. None for anything else.
    public static SKColor? ToHtmlColor(this string? text) =>
        text is ['#', .. var digits] ? FromDigits(digits)
        : System.Drawing.Color.FromName(text ?? "") is { IsKnownColor: true } named ? new SKColor((uint)named.ToArgb())
        : null;

    static SKColor? FromDigits(string digits)
    {
        var alphaDigits = digits.Length is 4 or 8 ? digits.Length / 4 : 0;
        return SKColor.TryParse(digits[^alphaDigits..] + digits[..^alphaDigits], out var color) ? color : null;
    }
}
