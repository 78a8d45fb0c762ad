namespace Wendlow.Server;

/// What players wrote is shown to others: never with control characters, never without end.
static class Texts
{
    public static string Clean(string text, int longest)
    {
        var clean = string.Concat(text.Where(it => !char.IsControl(it))).Trim();
        if (clean.Length <= longest)
            return clean;
        return clean[..(char.IsHighSurrogate(clean[longest - 1]) ? longest - 1 : longest)];
    }
}
