/*
 * Holds the player's event entries in three maps, one for each kind of event, and lets callers
 * look them up or walk them as one collection. A null map means the same as an empty one, and the
 * readers here accept both. Adding creates the map it needs, while removing and walking turn
 * emptied maps back into null.
 */
using System.Collections;

namespace LiveOps;

/// The events that the player has joined, by their ids. It is a member of her document.
[JsonObject(MemberSerialization.OptIn)]
public sealed class EventsUserData : IEnumerable<EventUserData>
{
    /// <summary>
    /// The class is enumerable, so Json.NET would write it as an array without the `JsonObject`
    /// attribute; with opt-in, only the marked members are stored.
    /// </summary>
    [JsonProperty("soloEventsUserData")] public Dictionary<long, SoloEventUserData>? SoloEventsUserData { get; set; }
    [JsonProperty("pvpEventsUserData")] public Dictionary<long, PVPEventUserData>? PvpEventsUserData { get; set; }
    [JsonProperty("teamEventsUserData")] public Dictionary<long, TeamEventUserData>? TeamEventsUserData { get; set; }

    public int Count => (SoloEventsUserData?.Count ?? 0) + (PvpEventsUserData?.Count ?? 0) + (TeamEventsUserData?.Count ?? 0);

    /// Empty maps are not stored.
    public void CleanupLists()
    {
        // An emptied map is dropped here, so a reference kept to it from before no longer leads to
        // the stored data.
        SoloEventsUserData = UnlessEmpty(SoloEventsUserData);
        PvpEventsUserData = UnlessEmpty(PvpEventsUserData);
        TeamEventsUserData = UnlessEmpty(TeamEventsUserData);
    }

    public bool HasEventData(long eventId) => GetEventData(eventId) != null;

    /// <summary>
    /// Looks in solo, then PVP, then team, and the first match wins if an id is in more than one.
    /// </summary>
    public EventUserData? GetEventData(long eventId) =>
        SoloEventsUserData?.GetValueOrDefault(eventId) ?? (EventUserData?)PvpEventsUserData?.GetValueOrDefault(eventId)
        ?? TeamEventsUserData?.GetValueOrDefault(eventId);

    /// <summary>
    /// Null also when the entry exists but is of another kind than `T`.
    /// </summary>
    public T? GetEventData<T>(long eventId) where T : EventUserData => GetEventData(eventId) as T;

    /// A fresh entry, which takes the place of an older one of this event.
    public EventUserData? AddEventData(GameEvent? gameEvent)
    {
        CleanupLists();
        // Only the map of this type is written. A null event or another type adds nothing and
        // gives null.
        return gameEvent?.Type switch
        {
            EventType.Solo => (SoloEventsUserData ??= [])[gameEvent.Id] = new(gameEvent.Id),
            EventType.PVP => (PvpEventsUserData ??= [])[gameEvent.Id] = new(gameEvent.Id),
            EventType.Team => (TeamEventsUserData ??= [])[gameEvent.Id] = new(gameEvent.Id),
            _ => null,
        };
    }

    public void RemoveEventData(long eventId)
    {
        // The id alone does not tell the kind, so it is removed from all three maps.
        SoloEventsUserData?.Remove(eventId);
        PvpEventsUserData?.Remove(eventId);
        TeamEventsUserData?.Remove(eventId);
        CleanupLists();
    }

    /// Walks a copy, so entries may be removed on the way.
    public IEnumerator<EventUserData> GetEnumerator()
    {
        CleanupLists();
        // Only the list is copied: the entries are the stored objects, so changes to them remain.
        List<EventUserData> entries = [.. Entries(SoloEventsUserData), .. Entries(PvpEventsUserData), .. Entries(TeamEventsUserData)];
        return entries.GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static Dictionary<long, T>? UnlessEmpty<T>(Dictionary<long, T>? map) => map is { Count: > 0 } ? map : null;

    static IEnumerable<EventUserData> Entries<T>(Dictionary<long, T>? map) => map?.Values.OfType<EventUserData>() ?? [];
}
