namespace LiveOps;

public class GameEventTeam : GameEventPlayer
{
    [JsonProperty("ScorerIds")] Dictionary<string, int>? ScorerIds { get; set; }

    /// What each member has brought, the most first. Among equals the player herself comes last.
    [JsonIgnore]
    public OrderedDictionary<string, int>? Contributors =>
        ScorerIds == null ? null : new(ScorerIds.OrderByDescending(member => member.Value).ThenBy(member => member.Key == OlvixApi.PlayerID));
}
