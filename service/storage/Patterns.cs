using System.Text.RegularExpressions;

namespace Wendlow.Server;

/// Compares texts with what players typed into a search. Nobody can hold up the others with a clever pattern: the effort grows only with the text.
sealed class Patterns
{
    const int Kept = 8;

    /// Building a pattern cannot be broken off, and its effort grows fast with the length.
    const int Longest = 100;

    static readonly TimeSpan TimeLimit = TimeSpan.FromMilliseconds(100);

    readonly Dictionary<string, Regex> _patterns = [];

    public static string Checked(string pattern)
    {
        Limits.AtMost(Longest, pattern.Length, "characters in a pattern");
        return pattern;
    }

    /// None when it takes too long to tell.
    public bool? Match(string? pattern, string? text)
    {
        if (pattern is null || text is null)
            return false;
        if (!_patterns.TryGetValue(pattern, out var regex))
        {
            if (_patterns.Count == Kept)
                _patterns.Clear();
            _patterns[pattern] = regex = Read(pattern);
        }
        // The limit goes by the clock, and on a busy machine a thread may stand still for that long.
        return TryMatch(regex, text) ?? TryMatch(regex, text);
    }

    static bool? TryMatch(Regex regex, string text)
    {
        try
        {
            return regex.IsMatch(text);
        }
        catch (RegexMatchTimeoutException)
        {
            return null;
        }
    }

    // A lone bracket is not a mistake of the player: it is looked for as it stands.
    static Regex Read(string pattern)
    {
        const RegexOptions Options = RegexOptions.NonBacktracking | RegexOptions.IgnoreCase | RegexOptions.CultureInvariant;
        try
        {
            return new(pattern, Options, TimeLimit);
        }
        catch (Exception e) when (e is ArgumentException or NotSupportedException)
        {
            return new(Regex.Escape(pattern), Options, TimeLimit);
        }
    }
}
