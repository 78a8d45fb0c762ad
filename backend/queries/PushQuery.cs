namespace Olvix;

/// Adds texts to a list in the document that the request names, and counts along.
/// The game's own service reads only the type, the field and a single value: it counts by itself, and knows what a list may hold.
public sealed class PushQuery
{
    public string? PushType { get; set; }
    public string? FindField { get; set; }
    public string[]? FindValues { get; set; }
    public string? PushField { get; set; }
    public string[]? PushValues { get; set; }
    public string? IncField { get; set; }
    public int IncAmount { get; set; }

    /// Only what the list does not hold yet.
    public bool Nin { get; set; }
}
