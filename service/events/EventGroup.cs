using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// Those who see each other in one period of an event. Times are Unix seconds.
sealed class EventGroup
{
    /// For points that were under way at the end, and for clocks that differ.
    public const int Grace = 5 * 60;

    public required string Id { get; init; }
    public long EventId { get; init; }

    /// Only players of the same one meet: in the league it is their level.
    public int SubId { get; init; }

    [JsonConverter(typeof(JsonStringEnumConverter))] public EventKind Kind { get; init; }

    /// Its name in the table of events, if it stands there.
    public string? Content { get; init; }

    /// The team that has this group to itself: at a chest and at a far place.
    public string? Team { get; init; }

    public bool OfTeams { get; init; }

    public int Size { get; init; }
    public long Made { get; init; }

    /// The beginning and end of the period; 0 for an event that is always open.
    public long Start { get; init; }
    public long End { get; init; }

    /// Until then seats are kept for real players.
    public long SeatsKeptUntil { get; init; }

    public long Expires { get; init; }

    /// Nobody else may join; those who are in it go on scoring.
    public bool Closed { get; set; }

    public bool IsOver(long now) => End != 0 && now > End + Grace;
}
