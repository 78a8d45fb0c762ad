namespace LiveOps;

/// Joining, claiming and leaving. A solo event does all of it in the player's document.
partial class EventsManager
{
    public static async Task<bool> JoinEvent(GameEvent e, string? customGroupId, int eventSubId)
    {
        if (IsEventJoined(e))
        {
            Log.Warning(FormattableString.Invariant($"You've already joined the event {e.Id}"));
            return true;
        }
        var groupId = e is SoloGameEvent ? FormattableString.Invariant($"{e.Id}-{OlvixApi.PlayerID}") : await AskForGroup(e, customGroupId, eventSubId);
        if (string.IsNullOrEmpty(groupId) || (Own.Value.Events ??= new()).AddEventData(e) is not { } entry)
            return false;
        entry.SetHasJoined(groupId);
        WriteBack();
        Guard.CallAll(Own.Value.JoinStatusChanged, e.Id, true);
        return true;
    }

    public static Task<bool> LeaveEvent(GameEvent e) => LeaveEvent(e.Id);

    /// She is out at once, whatever the service answers; but a refusal leaves it to the next change to store that.
    public static async Task<bool> LeaveEvent(long eventId)
    {
        if (Joined(eventId) is not { } entry)
            return true;
        EventsUserData!.RemoveEventData(eventId);
        if (entry is not SoloEventUserData && !await Tell("pvp-leave", Seat(entry)))
            return false;
        WriteBack();
        return true;
    }

    public static async Task<bool> CloseGroup(GameEvent e) => Joined(e.Id) is { } entry && (entry is SoloEventUserData || await CloseGroup(entry.GroupId!));

    /// Nobody else may join it; those who are in it go on scoring.
    public static Task<bool> CloseGroup(string groupId) => Tell("pvp-close-group", new { GroupId = groupId });

    public static Task<bool> ClaimEvent(GameEvent e) => ClaimEvent(e.Id);

    public static async Task<bool> ClaimEvent(long eventId)
    {
        if (Joined(eventId) is not { } entry)
            return true;
        if (entry is not SoloEventUserData && !await Tell("pvp-claimed", Seat(entry)))
            return false;
        entry.SetHasClaimedEvent(true);
        WriteBack();
        return true;
    }

    public static Task<bool> UpdatePlayerData(GameEvent e) => UpdatePlayerData(e.Id);

    /// Tells her group how she looks now. Nobody calls it so far, since our service reads that from her document.
    public static async Task<bool> UpdatePlayerData(long eventId) =>
        Joined(eventId) is not MultiplayerEventUserData entry
        || await Tell("pvp-update-player", new { entry.GroupId, PlayerId = OlvixApi.PlayerID, PlayerData = Looks(Links.PlayerRow()) });

    static async Task<string?> AskForGroup(GameEvent e, string? customGroupId, int eventSubId)
    {
        var looks = Looks(e.Type == EventType.Team ? Links.TeamRow() : Links.PlayerRow());
        var request = new
        {
            EventId = e.Id,
            EventSubId = eventSubId,
            e.GroupSize,
            PlayerId = await Entrant(e.Type == EventType.Team),
            PlayerData = looks,
            CustomGroupId = customGroupId,
        };
        Log.Info("Joining event with data: " + Json.Write(request));
        var reply = await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<string>(request, "pvp-join"));
        return reply.Success ? reply.Data : null;
    }

    static async Task<string?> Entrant(bool isTeam) => isTeam ? await Team.GetTeamId() : OlvixApi.PlayerID;

    /// What the game has added to a row. The rest is the service's to keep.
    static JObject Looks(GameEventPlayer? row)
    {
        var members = JObject.FromObject(row ?? throw new InvalidOperationException("The player has no team."));
        foreach (var name in new[] { nameof(row.PlayerId), nameof(row.Score), nameof(row.Round), nameof(row.Updated) })
            members.Remove(name);
        return members;
    }

    static object Seat(EventUserData entry) => new { entry.GroupId, PlayerId = OlvixApi.PlayerID };

    static async Task<bool> Tell(string endpoint, object request) =>
        await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<Nothing>(request, endpoint)) is { Success: true, Code: 0 };

    public sealed class Nothing;
}
