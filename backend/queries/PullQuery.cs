namespace Olvix;

/// Takes texts out of a list in the document that the request names, and counts along.
/// The game's own service reads only the type, the field and a single value, as of a `PushQuery`.
public sealed class PullQuery
{
    public string? PullType { get; set; }
    public string? FindField { get; set; }
    public string[]? FindValues { get; set; }
    public string? PullField { get; set; }
    public string[]? PullValues { get; set; }
    public string? IncField { get; set; }
    public int IncAmount { get; set; }

    /// Only if the list holds them.
    public bool In { get; set; }
}
