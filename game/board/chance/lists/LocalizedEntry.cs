/*
 * Couples a text with its language; entries with equal strings are equal.
 */
namespace Wendlow;

public sealed record LocalizedEntry(string Language, string Value);
