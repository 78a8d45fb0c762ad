namespace LiveOps;

/// An event in which teams stand against each other. Each member joins by herself, and all come into the group of the first.
public class TeamGameEvent : GameEvent
{
    public TeamGameEvent() => Type = EventType.Team;

    static ITeamInfoBridge Team => EventsManager.Team;

    public override async Task<bool> Join(string? customGroupId = null, int eventSubId = 0)
    {
        await Team.RefreshTeamData();
        if (!await Team.InTeam())
            return false;
        if (string.IsNullOrEmpty(customGroupId))
            customGroupId = await Team.GetJoinedTeamEventGroup(this);
        var joined = await EventsManager.JoinEvent(this, customGroupId, eventSubId);
        // After a refusal she has no group, and then nothing is entered.
        if (!await Team.HasJoinedTeamEvent(this))
            await Team.SetJoinedTeamEventGroup(this, EventsManager.GetEventGroupId(this));
        return joined;
    }

    /// The score of the whole team.
    public override async Task<int> GetLocalPlayerScore() => (int)((await GetLocalGameEventPlayer<GameEventTeam>())?.Score ?? 0);

    public override async Task<int> GetLocalPlayerPlacement() => PlaceOf(await Team.GetTeamId(), await GetGameEventPlayers<GameEventTeam>());

    /// The team stays in its group.
    public override Task<bool> Leave() => Task.FromResult(EventsManager.RemoveEventUserData(this));

    public override void LeaveGroup() => EventsManager.RemoveEventUserData(this);

    public override Task<string?> GetLocalPlayerId() => Team.GetTeamId();

    /// The entry of her team.
    public async Task<T?> GetLocalGameEventPlayer<T>() where T : GameEventPlayer =>
        await GetGameEventPlayers<T>() is { } standings && await Team.GetTeamId() is { Length: > 0 } id ? standings.Find(entry => entry.PlayerId == id) : null;
}
