namespace Wendlow.Server;

/// Says who may change a team's lists. Who may not is refused; a change that has become impossible or needless is answered as not made.
sealed class MembershipApi(Documents documents, Accounts accounts, Teams teams, TimeProvider clock)
{
    public bool Push(Call call, string? list, string player) => teams.Get(call.Key) is { } team && list switch
    {
        nameof(Team.Players) when team.PendingPlayers.Contains(player) && IsAdmin(call, team) => teams.Admit(team, player),
        nameof(Team.Players) => Needs(accounts.Owns(call, player) && team.Public || team.Players.Contains(player) && IsAdmin(call, team))
            && Enter(call, team, player, teams.Admit),
        nameof(Team.PendingPlayers) => Needs(accounts.Owns(call, player)) && Enter(call, team, player, teams.Ask),
        nameof(Team.Admins) => Needs(IsLeader(call, team)) && teams.Promote(team, player),
        _ => false,
    };

    public bool Pull(Call call, string? list, string player) => teams.Get(call.Key) is { } team && list switch
    {
        nameof(Team.Players) => Needs(accounts.Owns(call, player) || IsLeader(call, team) || IsAdmin(call, team) && !team.Admins.Contains(player))
            && teams.Remove(team, player, clock.GetUtcNow()),
        nameof(Team.PendingPlayers) => Needs(accounts.Owns(call, player) || IsAdmin(call, team)) && teams.Withdraw(team, player),
        nameof(Team.Admins) => Needs(accounts.Owns(call, player) || IsLeader(call, team)) && teams.Demote(team, player),
        _ => false,
    };

    /// The one change to a stranger's document: an admin clears the team of somebody whom it has let go. False for any other save.
    /// So who is declined while she is away hears nothing of it, and may ask any team again at once.
    public bool ClearsTeam(Call call)
    {
        if (call.Body is not { Count: 1 } body || !body.TryGetPropertyValue("TeamId", out var value) || value != null)
            return false;
        if (accounts.Owns(call, call.Key) || documents.Get(Accounts.Players, call.Key) is not { } document)
            return false;
        if (document["TeamId"] is not { } named)
            return true;
        Needs(teams.Get(named.ToString()) is { } team && IsAdmin(call, team) && !team.Lists(call.Key));
        teams.SetTeamId(call.Key, null);
        return true;
    }

    bool Enter(Call call, Team team, string player, Func<Team, string, bool> way)
    {
        if (!teams.HasRoomFor(call.Machine, team) || !way(team, player))
            return false;
        teams.BeginCounting(player, call.Machine);
        return true;
    }

    static bool Needs(bool right) => right ? true : throw new Refusal(Refused.NotAllowed, "the caller has no say in this");

    bool IsAdmin(Call call, Team team) => accounts.OwnAmong(call, team.Admins).Count > 0;

    bool IsLeader(Call call, Team team) => team.Leader is { } leader && accounts.Owns(call, leader);
}
