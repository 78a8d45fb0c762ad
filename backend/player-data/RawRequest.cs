namespace Olvix;

/// A signed question as plain texts, for a developer who wants to look at one. The game itself makes none.
public sealed record RawRequest(string Url, string Token, string Timestamp, string Json);
