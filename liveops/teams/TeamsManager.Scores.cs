using static LiveOps.TeamRequests;

namespace LiveOps;

/// The team's score, its members' documents, and rewards for all of them.
partial class TeamsManager<TTeamData, TUserData>
{
    /// Without ids they are her own points for her own team. Gains count for the week and the month too; the service stamps their time.
    /// `after` is how much the player has sent before. What the service has counted beyond that is not added again.
    public async Task<bool> IncTeamScore(int amount, string? teamId = null, int? after = null, string? playerId = null)
    {
        teamId ??= TeamId;
        if (string.IsNullOrEmpty(teamId))
            return Failed($"Can't increase score with {amount} for unknown team.");
        if (amount == 0)
        {
            // A caller's slip, but nothing is missing from the score.
            LogError($"Can't increase score with {amount}.");
            return true;
        }
        RefreshPeriods().Forget();
        var scores = new Dictionary<string, int> { [nameof(BaseTeamData.Score)] = amount };
        // Who has just joined an open team has no record of it yet: what she brings counts for no week or month. Whom an admin lets in brings it to both.
        if (amount > 0 && MyTeam != null)
        {
            scores[nameof(BaseTeamData.WeeklyScore)] = amount;
            scores[nameof(BaseTeamData.MonthlyScore)] = amount;
        }
        var query = new IncQuery { Type = Teams, Criterias = new() { ["_id"] = teamId }, Incs = scores, PlayerId = playerId ?? Me, After = after };
        return (await Post<int>("inc", query)).Success || Failed("Could not increase team score with qry " + Json.Write(query));
    }

    /// With the members of `UserFindFields` only.
    public async Task<TUserData?> GetPlayer(string playerId) => await FindPlayers([playerId]) is { Success: true } reply
        ? reply.Data?.Items?.FirstOrDefault()
        : Failed<TUserData>("Could not find player with id " + playerId);

    /// In no order, and without those who do not exist.
    public async Task<List<TUserData>?> GetPlayers(List<string>? userIds) => userIds is null or [] ? []
        : await FindPlayers(userIds) is { Success: true } reply ? reply.Data?.Items
        : Failed<List<TUserData>>("Could not find players with ids " + string.Join(", ", userIds));

    /// She has bought a pass, and every mate may take something.
    public Task<bool> SendPassReward() => SendReward(TeamChatMessageType.PassReward, "");

    public Task<bool> SendTeamReward(string rewardJson) => SendReward(TeamChatMessageType.TeamReward, rewardJson);

    /// A member's points come and go with her. Our service takes a leaver's off by itself, and ignores the loss that is sent here.
    Task MovePoints(int points, string? teamId, string? playerId = null) =>
        points == 0 ? Task.CompletedTask : IncTeamScore(points, teamId, playerId: playerId);

    Task<OlvixApiHttpResponse<FindResults<TUserData>>> FindPlayers(List<string> ids) =>
        Find<TUserData>(FindQuery.Build("player", [], [new() { Key = "_id", Values = ids }], UserFindFields, ids.Count));

    async Task<bool> SendReward(TeamChatMessageType type, string text)
    {
        if (BelongsToTeam)
            await RefreshMyTeam();
        if (!InTeam)
            return Failed(NoTeam);
        return await SendFromElsewhere(new() { MessageType = type, Message = text, ContributedIds = [.. MyTeam!.Players!] }) == 0;
    }
}
