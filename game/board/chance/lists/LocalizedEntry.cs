namespace Wendlow;

/// A text in one language. A list of them holds it in all.
public sealed record LocalizedEntry(string Language, string Value);
