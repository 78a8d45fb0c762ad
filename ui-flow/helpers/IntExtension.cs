using System.Globalization;

namespace Vistrel;

/// Numbers as players read them: "12,345", or "12.3K" where there is little room.
public static class IntExtension
{
    /// For switches that are stored as numbers: only 1 is on.
    public static bool ToBoolean(this int number) => number == 1;

    /// The culture of that name; without a name, the one that numbers are written in everywhere.
    public static CultureInfo GetCultureInfo(string? cultureName) =>
        string.IsNullOrEmpty(cultureName)
            ? Terms.Culture
            : CultureInfo.GetCultureInfo(cultureName, predefinedOnly: true);

    public static string GetPrettyNumber(this int number, bool formatThousands = false, int threshold = 10000) =>
        number.GetPrettyNumber("", formatThousands, threshold);

    /// The invariant culture has no name, so it stands for the game's language here.
    public static string GetPrettyNumber(this int number, CultureInfo cultureInfo, bool formatThousands = false, int threshold = 10000) =>
        number.GetPrettyNumber(cultureInfo.Name, formatThousands, threshold);

    /// The short form is written in the game's language, whatever culture is given.
    public static string GetPrettyNumber(this int number, string cultureName, bool formatThousands = false, int threshold = 10000) =>
        formatThousands ? number.FormatNumber(threshold) : number.ToString("n0", GetCultureInfo(cultureName));

    public static string OutOf(this int number, int goal) => $"{number.GetPrettyNumber()}/{goal.GetPrettyNumber()}";

    /// "50%"; some languages put a space before the sign.
    public static string GetPercentage(this int percent) => (percent / 100m).ToString("P0", GetCultureInfo(""));

    /// The short form, for numbers that reach the threshold on either side of zero.
    public static string FormatNumber(this int number, int threshold = 10000)
    {
        var size = Math.Abs((long)number);
        if (size < threshold)
            return number.GetPrettyNumber();

        // Single precision rounds on seven digits, so that 1,005,000 reads "1.01M".
        var culture = GetCultureInfo("");
        var text = size <= 999_999 ? (size / 1000f).ToString("0.#", culture) + "K" : (size / 1_000_000f).ToString("0.##", culture) + "M";
        return number < 0 ? "-" + text : text;
    }
}
