using static LiveOps.TeamRequests;

namespace LiveOps;

/// Founding, joining and leaving a team, and who runs it. Whether she has the level or the right is for screens and the service to check.
partial class TeamsManager<TTeamData, TUserData>
{
    const string TagLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    const int TagLength = 6;
    const string Players = nameof(BaseTeamData.Players), Admins = nameof(BaseTeamData.Admins);

    bool _leaving;

    /// The caller fills in name and settings, this fills in the rest. Returns the team as it was stored.
    public async Task<TTeamData?> CreateTeam(TTeamData team)
    {
        if (HasTeamId)
            return Failed<TTeamData>("Player is already in a team");
        if (string.IsNullOrEmpty(team.CreatorCountryCode))
            team.CreatorCountryCode = MyCountry;
        team.Admins = [Me];
        team.Players = [Me];
        team.Members = 1;
        team.Score = MyScore;
        team.TeamTag = string.Concat(TagLetters.OrderBy(_ => Guid.NewGuid()).Take(TagLength));
        team.Id = null;
        await StorePoints();
        if (await Post<SimpleCreationResult<TTeamData>>(Teams, team) is not { Success: true, Data: { } created })
            return Failed<TTeamData>(await HasTeam() ? "Player is already in a team" : "Unable to create a team.");
        Settle(created.Id, Received(created.Data), joined: true);
        await Afterwards(() => RefreshMyTeam());
        return created.Data;
    }

    /// Takes the team's id out of another player's document. The team itself stays as it is.
    public async Task<bool> ClearPlayerTeam(string playerId) =>
        // Without a key the request would name her own document.
        !string.IsNullOrEmpty(playerId) && (await Post<string>("player-data", new { TeamId = (string?)null }, playerId)).Success;

    public async Task<bool> JoinTeam(string teamId)
    {
        var failure = "Could not join team with id " + teamId;
        if (await SettledBeforeJoining(teamId, failure) is { } result)
            return result;
        if (!(await Push(Teams, teamId, Players, Me) ?? Failed(failure)))
            return false;
        // As long as the team is not fetched, the points that she brings do not count for its week.
        Settle(teamId, null, joined: true);
        await Afterwards(async () =>
        {
            await MovePoints(MyScore, teamId);
            await SendMessage(teamId, new() { MessageType = TeamChatMessageType.JoinedTeam });
            await RefreshMyTeam();
        });
        return true;
    }

    public async Task<(bool Left, bool TeamDeleted)> LeaveTeam()
    {
        await RefreshMyTeam();
        if (TeamId is not { Length: > 0 } teamId || MyTeam is not { } team)
            return (Failed(NoTeam), false);
        await StorePoints();
        var result = await WhileLeaving(async () =>
        {
            if (team.Admins?.Exists(it => it != Me) != true && team.Players?.Find(it => it != Me) is { } successor)
                await PromotePlayer(successor);
            var left = await Pull(Teams, teamId, Players, Me) ?? Failed("Could not leave teams with id " + teamId);
            var deleted = false;
            if (left)
                await Guard.Await("She has left, but the service did not answer all that follows.", async () => deleted = await TidyUpAfterLeaving(team));
            return (Left: left, TeamDeleted: deleted);
        });
        if (!result.Left)
            return result;
        LastSeenChatMessageId = null;
        Settle(null, null);
        await LeaveTeamEvents();
        return result;
    }

    /// The game of whoever is kicked finds out at its next refresh.
    public async Task<bool> KickPlayer(string playerId)
    {
        if (!HasTeamId || MyTeam is not { } team)
            return Failed(NoTeam);
        if (string.IsNullOrEmpty(playerId))
            return Failed("Cannot kick player with null or empty id");
        if (playerId == Me)
            return Failed("Cannot kick self from team");
        if (await Answered(Pull(Teams, team.Id, Players, playerId), "Could not kick player with id " + playerId) != true)
            return false;
        if (team.IsAdmin(playerId))
            await DemotePlayer(playerId);
        if (await GetPlayer(playerId) is not { } kicked)
            return true;
        await MovePoints(-kicked.PlayerScore, team.Id);
        await Announce(TeamChatMessageType.Kicked, kicked);
        return true;
    }

    public Task<bool> PromotePlayer(string playerId) => ChangeRole("promote", playerId, () => Push(Teams, TeamId, Admins, playerId));

    public Task<bool> DemotePlayer(string playerId) => ChangeRole("demote", playerId, () => Pull(Teams, TeamId, Admins, playerId));

    /// The service reads in her document how many points she brings a new team, and how many she takes along.
    static Task StorePoints() => UserDataManager<TUserData>.SaveToBackend(true);

    /// For what follows on joining: it may fail, the player is in all the same.
    static Task Afterwards(Func<Task> work) => Guard.Await("The team is hers, but the service did not answer all that follows.", work);

    /// True also when she had that role already.
    async Task<bool> ChangeRole(string verb, string playerId, Func<Task<bool?>> change)
    {
        if (!HasTeamId)
            return Failed(NoTeam);
        if (string.IsNullOrEmpty(playerId))
            return Failed($"Cannot {verb} player with null or empty id");
        return await change() != null || Failed($"Could not {verb} player id {playerId}");
    }

    /// An earlier wish may have come true though its answer was lost, and then the service refuses every other.
    async Task<bool> HasTeam()
    {
        if (!HasTeamId && (await GetPlayer(Me))?.TeamId is { Length: > 0 } id && await GetTeam(id) is { } team && team.Lists(Me))
            Settle(id, team);
        return HasTeamId;
    }

    /// The result of joining or asking to, if there is nothing to send: she has a team, this one does not exist, or it knows her already.
    async Task<bool?> SettledBeforeJoining(string teamId, string failure)
    {
        const string HasOne = "Player is already part of a team";
        if (HasTeamId)
            return Failed(HasOne);
        if (await GetTeam(teamId) is not { } team)
            return Failed(failure);
        if (!team.Lists(Me))
            return await HasTeam() ? Failed(HasOne) : null;
        Settle(teamId, team);
        return true;
    }

    /// A refresh that finds her gone meanwhile must not take her for kicked.
    async Task<T> WhileLeaving<T>(Func<Task<T>> steps)
    {
        _leaving = true;
        try
        {
            return await steps();
        }
        finally
        {
            _leaving = false;
        }
    }

    /// Says whether the team has gone with her. Somebody may have joined since it was fetched: the service decides.
    async Task<bool> TidyUpAfterLeaving(TTeamData team)
    {
        var deleted = team.Members == 1 ? await Delete(Teams, team.Id) : false;
        if (deleted == null)
            LogError("Could not delete team with id " + team.Id);
        if (team.IsAdmin(Me))
            await DemotePlayer(Me);
        if (team.Members > 1)
        {
            await MovePoints(-MyScore, team.Id);
            await SendMessage(team.Id, new() { MessageType = TeamChatMessageType.LeftTeam });
        }
        // A refusal decides nothing: as far as she knows, she was the last.
        return deleted ?? true;
    }

    /// Tells the chat what she, as an admin, has done to somebody.
    Task Announce(TeamChatMessageType type, TUserData player) => SendFromElsewhere(new()
    {
        MessageType = type,
        SenderId = player.PlayerId,
        Player = _getTeamChatPlayerFromUser?.Invoke(player),
        Message = GetTeamChatPlayer()?.Name,
    });
}
