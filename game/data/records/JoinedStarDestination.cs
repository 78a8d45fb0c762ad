namespace Wendlow;

/// A star destination in whose contest the player takes part.
public sealed class JoinedStarDestination
{
    /// The id of the opening in which she takes part: a destination opens again and again.
    [JsonProperty("occurenceID")] public long OccurrenceID { get; set; }

    /// The destination's id.
    [JsonProperty("eventID")] public long EventID { get; set; }
}
