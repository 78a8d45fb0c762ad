using System.Globalization;

namespace LiveOps;

/// Who is ahead. There is no list unless the player is in the event and the service has answered.
/// All but `GetCachedGroupPlayers` ask it anew; of a solo event the player's document knows all.
partial class EventsManager
{
    public static async Task<List<T>?> GetGroupPlayers<T>(GameEvent? e) where T : GameEventPlayer
    {
        if (e == null)
            return null;
        if (e is not SoloGameEvent || EntryOf(e.Id) is not SoloEventUserData { IsJoined: true } solo)
            return await GetGroupPlayers<T>(e.Id);
        var row = Links.PlayerRow();
        row.PlayerId = OlvixApi.PlayerID;
        row.Score = solo.Score;
        Guard.CallAll(Own.Value.GotGroupPlayers, e.Id, [row]);
        if (!typeof(T).IsAssignableTo(typeof(GameEventTeam)))
            return [(T)row];

        // Asked for teams, the only one is hers, with what she has scored.
        GameEventPlayer? team = Links.TeamRow();
        team?.Score = solo.Score;
        return team == null ? [] : [(T)team];
    }

    /// Her group, the best first; of two equal scores the one that was reached earlier.
    public static async Task<List<T>?> GetGroupPlayers<T>(long eventId) where T : GameEventPlayer
    {
        if (Watched(eventId) is not { } entry || await Fetch<T>(entry, "pvp-get-group", Seat(entry), entry.GroupId) is not { } rows)
            return null;
        // Her document or the world was set back to an older state. No points of hers would count there, so she may join anew.
        if (!rows.Exists(row => entry is TeamEventUserData || row.PlayerId == OlvixApi.PlayerID) && EntryOf(eventId) == entry)
            LeaveGroup(eventId);
        return [.. rows.OrderByDescending(row => row.Score).ThenBy(row => row.Updated)];
    }

    public static Task<List<T>?> GetEventPlayers<T>(GameEvent e) where T : GameEventPlayer => GetEventPlayers<T>(e.Id);

    /// All groups of the event, the best first.
    public static async Task<List<T>?> GetEventPlayers<T>(long eventId) where T : GameEventPlayer
    {
        if (Watched(eventId) is not { } entry)
            return null;
        var request = new { entry.EventId, entry.GroupId, PlayerId = OlvixApi.PlayerID };
        var rows = await Fetch<T>(entry, "pvp-get-event-players", request, eventId.ToString(CultureInfo.InvariantCulture));
        return rows?.OrderByDescending(row => row.Score).ToList();
    }

    /// The list that was fetched last, in the order in which it came.
    public static List<T>? GetCachedGroupPlayers<T>(long eventId) where T : GameEventPlayer =>
        Own.Value.GroupPlayers.GetValueOrDefault(eventId)?.Cast<T>().ToList();

    /// Screens ask for standings without knowing whether she has joined, so that is worth no warning.
    static EventUserData? Watched(long eventId)
    {
        if (EntryOf(eventId) is { IsJoined: true } entry)
            return entry;
        Log.Info(NotIn(eventId));
        return null;
    }

    static async Task<List<T>?> Fetch<T>(EventUserData entry, string endpoint, object question, string? dataKey) where T : GameEventPlayer
    {
        if (entry.HasPendingScore)
            await SendPoints(entry);
        var lastPoints = entry.Sending;
        var request = OlvixApi.BuildCustomRequest<SimpleItems<T>>(question, endpoint);
        request.DataKey = dataKey;
        if (await OlvixApi.SendRequest(request) is not { Success: true, Code: 0, Data.Items: { } items })
            return null;
        var rows = items.OfType<T>().ToList();
        var cached = Own.Value.GroupPlayers[entry.EventId] = [.. rows];
        // Points that have left since are not in these standings, and would seem lost.
        if (entry.Sending == lastPoints)
            Guard.CallAll(Own.Value.GotGroupPlayers, entry.EventId, cached);
        return rows;
    }

    public sealed class SimpleItems<T>
    {
        public List<T?>? Items { get; set; }
    }
}
