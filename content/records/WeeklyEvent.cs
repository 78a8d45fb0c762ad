using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// An event that comes at the same hours of the week, in UTC. The game makes its schedules of this, and the service knows by it when points come too late.
public sealed class WeeklyEvent(JsonEntry entry, IReadOnlyDictionary<string, JToken> settings)
{
    /// Its ids are made of the name, and so are the names of what is stored: it never changes.
    public string Name { get; } = entry.Unique("event", "content", entry.Text("content"));

    public EventKind Kind { get; } = entry.Choice("kind", EventKind.Solo, EventKind.League, EventKind.Gate, EventKind.Race, EventKind.Chest,
        EventKind.TeamRace);

    public IReadOnlyList<WeeklySchedule> Schedules { get; } = entry.Many("schedules", it => new WeeklySchedule(it, entry.Text("content")), 1);

    /// Written here, or the remote value that "groupSetting" names.
    public int GroupSize { get; } = entry.TextOrNone("groupSetting") is not { } key ? entry.Has("group") ? entry.Whole("group", 1) : 1
        : settings.GetValueOrDefault(key) is JValue { Value: long size and > 0 } ? (int)size
        : throw entry.Fault("groupSetting", $"there is no setting {key} with a number above 0");

    /// Where a race ends; of a chest, its middle tier. 0 for none.
    public int Goal { get; } = entry.Has("goal") ? entry.Whole("goal", 1) : 0;

    /// What rivals are measured by until the player has results of her own.
    public int First { get; } = entry.Has("first") ? entry.Whole("first", 1) : 0;

    /// The item that opens it. Where players rank by points, rivals who own it come first.
    public string? Unlock { get; } = entry.Has("unlock") ? entry.ItemType("unlock") : null;
}

/// A `Race` ends at its goal. `Gate` and `TeamRace` are only called races: they rank by points, as a `League` does.
public enum EventKind
{
    /// Not in any calendar, and always open.
    Other,
    Solo,
    League,
    Gate,
    Race,

    /// The members of one team, each with a score of her own.
    Chest,
    TeamRace,

    /// A far place: each team has a group to itself.
    Destination,

    /// The neighbours on the board, whose score is the tile on which they stand.
    City,
}
