namespace LiveOps;

/// One entry in the standings of a group. A game derives its own, with name and face. Nothing is played in rounds yet, so `Round` stays 0.
public class GameEventPlayer
{
    /// In a team event, the id of the team.
    [JsonConverter(typeof(MongoIdConverter))] public string? PlayerId { get; set; }

    public long Score { get; set; }
    public int Round { get; set; }

    /// When the score changed last, in Unix seconds. Of two equal scores the earlier one is ahead.
    public long Updated { get; set; }
}
