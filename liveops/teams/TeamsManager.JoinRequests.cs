/*
 * Carries a player from asking to membership through two lists of the team's record,
 * `PendingPlayers` and then `Players`. Her own side adds or withdraws her id and then calls
 * `Settle`; an admin's side works on the team in `TeamId`, and changes a list before it touches
 * points or chat. `Push` and `Pull` give null without a successful answer, which `?? Failed(...)`
 * keeps apart from a plain false.
 */
using static LiveOps.TeamRequests;

namespace LiveOps;

/// Asking to join a team that is not public, and the admins' answers.
partial class TeamsManager<TTeamData, TUserData>
{
    const string PendingPlayers = nameof(BaseTeamData.PendingPlayers);
    const string NoAdmin = "Player is not a team admin";

    /// While she waits, `TeamId` names the team and `PendingRequest` is true.
    public async Task<bool> RequestToJoinTeam(string teamId)
    {
        var failure = "Could not request to join team with id " + teamId;
        if (await SettledBeforeJoining(teamId, failure) is { } result)
            return result;
        // The condition would add nothing: the team was fetched just now, and does not list her.
        if (!(await Push(Teams, teamId, PendingPlayers, Me, onlyIfAbsent: false) ?? Failed(failure)))
            return false;
        Settle(teamId, null);
        await Afterwards(() => RefreshMyTeam());
        return true;
    }

    public async Task<bool> CancelRequestToJoinTeam(string teamId)
    {
        // Unless the pull has changed the list, `TeamId` stays as it was.
        if (!(await WhileLeaving(() => Pull(Teams, teamId, PendingPlayers, Me)) ?? Failed("Could not cancel request to join team with id " + teamId)))
            return false;
        Settle(null, null);
        return true;
    }

    public async Task<bool> ApprovePlayerToTeam(string playerId)
    {
        if (!HasTeamId)
            return Failed(NoTeam);
        if (!IsAdmin)
            return Failed(NoAdmin);
        // This also raises `Members` by one. It precedes the removal from `PendingPlayers`, so
        // that a failure here leaves the request waiting.
        if (!(await Push(Teams, TeamId, Players, playerId) ?? Failed("Could not approve player to join team with id " + playerId)))
            return false;
        // Without an answer no points move and the chat hears nothing, but the player is in, so
        // the result is still true.
        var accepted = await GetPlayer(playerId);
        await MovePoints(accepted?.PlayerScore ?? 0, null, playerId);
        await RemoveFromPendingPlayers(playerId);
        if (accepted != null)
            await Announce(TeamChatMessageType.JoinRequestAccepted, accepted);
        return true;
    }

    public async Task<bool> RejectPlayerToTeam(string playerId)
    {
        // Has to come first: whoever was not waiting, perhaps accepted already, keeps the team id
        // in the document.
        if (!await RemoveFromPendingPlayers(playerId))
            return false;
        await ClearPlayerTeam(playerId);
        if (await GetPlayer(playerId) is { } declined)
            await Announce(TeamChatMessageType.JoinRequestDeclined, declined);
        return true;
    }

    /// False when she was not waiting.
    public async Task<bool> RemoveFromPendingPlayers(string playerId)
    {
        if (!HasTeamId)
            return Failed("Team id was null or empty");
        if (!IsAdmin)
            return Failed(NoAdmin);
        return await Pull(Teams, TeamId, PendingPlayers, playerId) ?? Failed("Could not remove player from pending players with id " + playerId);
    }
}
