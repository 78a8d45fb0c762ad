using System.Globalization;

namespace Vistrel;

public static class ColorExtension
{
    public static SKColor GetWithAlpha(this SKColor color, float alpha) => color.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));

    /// Reads "#FF8800", "0xFF8800" or "FF8800", with the alpha as a fourth pair if there is one.
    public static SKColor HexToColor(string hex)
    {
        var digits = hex.Replace("0x", "").Replace("#", "");

        byte Pair(int at) => byte.Parse(digits.AsSpan(at, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);

        return new SKColor(Pair(0), Pair(2), Pair(4), digits.Length == 8 ? Pair(6) : (byte)255);
    }
}
