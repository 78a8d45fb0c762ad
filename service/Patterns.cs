using System.Text.RegularExpressions;

namespace Wendlow.Server;

/// Compares texts with what players typed into a search. Nobody may hold up the others with a clever pattern.
sealed class Patterns
{
    static readonly TimeSpan LongestSearch = TimeSpan.FromMilliseconds(100);

    readonly Dictionary<string, Regex> _patterns = [];
    long _start;

    public void Begin()
    {
        _patterns.Clear();
        _start = TimeProvider.System.GetTimestamp();
    }

    public bool Match(string? pattern, string? text)
    {
        if (pattern is null || text is null || TimeProvider.System.GetElapsedTime(_start) > LongestSearch) return false;
        if (!_patterns.TryGetValue(pattern, out var regex)) _patterns[pattern] = regex = Read(pattern);
        try
        {
            return regex.IsMatch(text);
        }
        catch (RegexMatchTimeoutException)
        {
            return false;
        }
    }

    // A lone bracket is not a mistake of the player: it is looked for as it stands.
    static Regex Read(string pattern)
    {
        const RegexOptions Options = RegexOptions.NonBacktracking | RegexOptions.IgnoreCase | RegexOptions.CultureInvariant;
        try
        {
            return new(pattern, Options, LongestSearch);
        }
        catch (Exception e) when (e is ArgumentException or NotSupportedException)
        {
            return new(Regex.Escape(pattern), Options, LongestSearch);
        }
    }
}
