namespace Olvix;

/// Adds to numbers of all documents that match.
public sealed class IncQuery
{
    public string? Type { get; set; }
    public Dictionary<string, object?>? Criterias { get; set; }
    public Dictionary<string, int>? Incs { get; set; }

    /// By it the service knows a repeat after a lost answer.
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public string? Claim { get; set; }
}
