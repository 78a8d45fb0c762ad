using System.Text.RegularExpressions;

namespace Vistrel;

/// Digests that other machines must find too, and texts without their tags.
public static partial class StringExtensions
{
    /// The number behind the ids of events and schedules.
    public static int GetSHA256HashCode(this string input) => Digest.Number(input);

    public static string SHA1(this string? text) => string.IsNullOrEmpty(text) ? "" : Digest.Sha1(text, upper: true);

    public static string TextWithoutTags(this string inputText) => Tag().Replace(inputText, "");

    [GeneratedRegex("<.*?>")]
    private static partial Regex Tag();
}
