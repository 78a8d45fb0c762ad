namespace Olvix;

/// Adds to numbers of all documents that match.
/// The game's own service takes it only for the scores of one team, found by its id, and never lowers them.
public sealed class IncQuery
{
    public string? Type { get; set; }
    public Dictionary<string, object?>? Criterias { get; set; }
    public Dictionary<string, int>? Incs { get; set; }

    /// Whose points they are: several players of one machine may be in the team.
    public string? PlayerId { get; set; }

    /// How much the player has sent before. By it the service knows what it has counted already.
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public int? After { get; set; }
}
