/*
 * Turns seconds since 1970 into dates, and long numbers into grouped text through the overload
 * that takes a culture.
 */
using System.Globalization;

namespace Vistrel;

public static class LongExtension
{
    /// <summary>
    /// The result is of kind Utc, which AddSeconds keeps.
    /// </summary>
    public static DateTime ToUtcDateTime(this long unixDate) => DateTime.UnixEpoch.AddSeconds(unixDate);

    /// Reads seconds of the local clock. True Unix seconds go through `ToUtcDateTime` and ToLocalTime.
    public static DateTime ToLocalDateTime(this long unixDate) =>
        DateTime.SpecifyKind(DateTime.UnixEpoch, DateTimeKind.Local).AddSeconds(unixDate);

    public static string GetPrettyNumber(this long number) => number.GetPrettyNumber("");

    /// <summary>
    /// Null gives the game's culture. The invariant culture is used as it is, unlike in the int
    /// overload, which passes on only its name.
    /// </summary>
    public static string GetPrettyNumber(this long number, CultureInfo? cultureInfo) =>
        number.ToString("n0", cultureInfo ?? IntExtension.GetCultureInfo(""));

    public static string GetPrettyNumber(this long number, string cultureName) =>
        number.GetPrettyNumber(IntExtension.GetCultureInfo(cultureName));
}
