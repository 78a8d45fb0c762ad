namespace Wendlow;

/// A star destination in whose contest the player takes part.
public sealed class JoinedStarDestination
{
    /// Which of the times that the destination is open.
    [JsonProperty("occurenceID")] public long OccurrenceID { get; set; }

    /// The destination's id.
    [JsonProperty("eventID")] public long EventID { get; set; }
}
