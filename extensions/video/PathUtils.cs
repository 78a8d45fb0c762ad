namespace Olvix;

public static class PathUtils
{
    /// With a scheme, and without anything that would have to be escaped.
    public static bool IsValidURL(string? url) => Uri.IsWellFormedUriString(url, UriKind.Absolute);
}
