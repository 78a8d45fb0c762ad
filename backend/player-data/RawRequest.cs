namespace Olvix;

/// A signed question as plain texts, for a developer to look at.
public sealed record RawRequest(string Url, string Token, string Timestamp, string Json);
