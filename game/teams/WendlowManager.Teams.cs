namespace Wendlow;

/// The player's team, and its log.
partial class WendlowManager
{
    static readonly PerRun<TeamsManager<WendlowTeamData, WendlowUserData>> OwnTeams = new(() => new());

    /// Until the start has registered the real one, she has no team.
    public static TeamsManager<WendlowTeamData, WendlowUserData> TeamsManager
    {
        get => OwnTeams.Value;
        set => OwnTeams.Value = value;
    }

    /// Tells her mates what she has done, or what was done to somebody else. Without a team nothing happens. In play only who leaves the team waits for it.
    public static async Task AddTeamLogEntry(TeamLogEntryData.LogEntryType type, ILogPayload? payload = null, string? userName = null)
    {
        var entry = new TeamLogEntryData
        {
            Type = type,
            PlayerName = userName ?? WendlowUserDataManager.UserName,
            Payload = payload,
            // The service lets entries expire by its own clock.
            TimeStamp = OlvixApi.AssumedBackendTime.ToUnixTimestamp(),
        };
        var teams = TeamsManager;
        await teams.RefreshMyTeam();
        if (!teams.InTeam || teams.MyTeam is not { } team)
            return;
        team.TeamLogEntries.Add(entry);
        await teams.UpdateTeam(team);
    }
}
