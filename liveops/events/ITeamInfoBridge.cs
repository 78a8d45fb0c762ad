namespace LiveOps;

/// What events need to know of the player's team.
public interface ITeamInfoBridge
{
    Task RefreshTeamData();
    Task<bool> InTeam();
    Task<bool> HasJoinedTeamEvent(TeamGameEvent teamGameEvent);
    Task<string?> GetJoinedTeamEventGroup(TeamGameEvent teamGameEvent);

    /// True when the team has exactly this group afterwards.
    Task<bool> SetJoinedTeamEventGroup(TeamGameEvent teamGameEvent, string? groupId);

    Task<string?> GetTeamId();

    /// Called when the player is out of her team. It has to take her out of the events of that team.
    Task LeftTeam();
}
