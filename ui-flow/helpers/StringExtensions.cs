using System.Text;
using System.Text.RegularExpressions;

namespace Vistrel;

/// Digests that other machines must find too, and texts without their tags.
public static partial class StringExtensions
{
    /// The number behind the ids of events and schedules.
    public static int GetSHA256HashCode(this string input) => Digest.Number(input);

    /// The same on every machine and at every start, which the runtime's own hash is not. Players store it, so it must never change.
    public static int GetStableHashCode(this string text)
    {
        Span<int> sums = [5381, 5381];
        for (var i = 0; i < text.Length && text[i] != 0; i++)
            sums[i % 2] = unchecked(sums[i % 2] * 33) ^ text[i];
        return unchecked(sums[0] + sums[1] * 1566083941);
    }

    /// In upper case; nothing for nothing.
    public static string SHA1(this string? text, Encoding enc) => string.IsNullOrEmpty(text) ? "" : Digest.Sha1(text, upper: true, enc);

    public static string TextWithoutTags(this string inputText) => Tag().Replace(inputText, "");

    [GeneratedRegex("<.*?>")]
    private static partial Regex Tag();
}
