using System.Text.RegularExpressions;

namespace Wendlow.Server;

/// What players wrote is shown to others: without signs that nobody sees or that run out of the row, and never without end.
static partial class Texts
{
    /// Signs that show nothing, though they count as letters or symbols: the Korean fillers and the empty Braille cell.
    const string Blank = @"\u115F\u1160\u3164\uFFA0\u2800";

    /// Signs that show nothing, marks before the first letter, and more than four marks on one. The two joiners stay, since some scripts and emojis need them.
    [GeneratedRegex(@"^(?:[\s\p{M}\p{Cc}\p{Cf}" + Blank + @"]|\uDB40[\uDC00-\uDFFF])+|"
        + @"[\p{Cc}\p{Cf}" + Blank + @"-[\u200C\u200D]]|(?<=[\p{M}\p{Cc}\p{Cf}]{4})[\p{M}\p{Cf}]")]
    private static partial Regex Unfit { get; }

    public static string Clean(string text, int longest)
    {
        var clean = Unfit.Replace(text, "").Trim();
        if (clean.Length <= longest)
            return clean;
        return clean[..(char.IsHighSurrogate(clean[longest - 1]) ? longest - 1 : longest)];
    }
}
