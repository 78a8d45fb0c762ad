namespace Wendlow;

/// What the teams' screens share in their dealings with the service.
static class TeamCalls
{
    public static TeamsManager<WendlowTeamData, WendlowUserData> Teams => WendlowManager.TeamsManager;

    /// The team's log learns why, once the member is out.
    public static async Task<bool> KickWithReason(string playerId, string? name, string reason)
    {
        if (!await Teams.KickPlayer(playerId))
            return false;
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Kicked, new KickPayload { Reason = reason }, name ?? "").Forget();
        return true;
    }
}
