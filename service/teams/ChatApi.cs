namespace Wendlow.Server;

/// The chat of a team, for its members alone.
sealed class ChatApi(Documents documents, Accounts accounts, Teams teams, Chat chat, Gifts gifts, GameContent content, TimeProvider clock)
{
    public const int LongestText = 150;

    const int MostRewardLines = 20, LargestReward = 1000;

    /// Of one player. A game asks every four hours, and a request stays for a day.
    const int MostRequests = 8;

    // A game says that its player has left only after she has.
    static readonly TimeSpan Farewell = TimeSpan.FromMinutes(1);
    static readonly TimeSpan BetweenRewards = TimeSpan.FromHours(1);

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST chat-list"] = new(List),
        ["POST chat-send"] = new(Send, Writes: true),
    };

    /// A mate answers a request for dice.
    public bool Push(Call call, string? list, string player) =>
        Concerned(call, list, player) is { } request && gifts.Answer(request, player, clock.GetUtcNow());

    /// A member takes a reward. Her game pays unless it is refused, so a second time must be.
    public bool Pull(Call call, string? list, string player) => Concerned(call, list, player) is { } reward && chat.Claim(reward, player)
        ? true
        : throw new Refusal(Refused.NotFound, "there is nothing to take");

    public bool Delete(Call call)
    {
        if (chat.Get(call.Key) is not { } message)
            return true;
        // Whoever was thrown out cannot delete the line that says so.
        IEnumerable<string> author = IsAboutAnother(message.Kind) ? [] : [message.PlayerId];
        Caller(call, author.Concat(TeamOf(message.TeamId).Admins));
        chat.Delete(message.Id);
        return true;
    }

    static bool IsAboutAnother(ChatKind kind) => kind is ChatKind.JoinRequestDeclined or ChatKind.JoinRequestAccepted or ChatKind.Kicked;

    Reply List(Call call)
    {
        var query = DocumentQuery.Of(call);
        if (teams.Get(query.IdIn("team_id")) is not { } team)
            return new(Array.Empty<object>());
        var members = accounts.OwnAmong(call, team.Players);
        if (members.Count == 0)
            throw new Refusal(Refused.NotAllowed, "the caller is no member");
        var page = chat.Show(team.Id, members, clock.GetUtcNow(), query.Skip, query.Limit);
        return new(query.Projection is { } asked ? page.ConvertAll(new Projection(asked.Prepend("_id")).Pick) : page);
    }

    sealed record Wish(string? TeamId, string? PlayerId, ChatKind MessageType, string? Message);

    Reply Send(Call call)
    {
        var now = clock.GetUtcNow();
        var wish = call.Read<Wish>();
        var team = TeamOf(wish.TeamId ?? "");
        var player = wish.PlayerId ?? "";
        if (!Enum.IsDefined(wish.MessageType))
            throw new Refusal(Refused.NotAllowed, "nobody sends messages of this kind");
        var text = IsAboutAnother(wish.MessageType) ? ChatPlayer.Of(documents, Caller(call, team.Admins)).Name : OwnText(call, team, player, wish, now);
        return new(new { id = chat.Post(team, player, wish.MessageType, text, now).Id });
    }

    string OwnText(Call call, Team team, string player, Wish wish, DateTimeOffset now)
    {
        Caller(call, [player]);
        var membership = teams.MembershipOf(player);
        if (wish.MessageType == ChatKind.LeftTeam)
        {
            if (membership.Left != team.Id || now - membership.LeftAt > Farewell)
                throw new Refusal(Refused.NotAllowed, "the player has not just left");
            teams.NoteFarewell(player);
            return "";
        }
        if (!team.Players.Contains(player))
            throw new Refusal(Refused.NotAllowed, "the player is no member");
        if (wish.MessageType == ChatKind.Request && chat.Page(team.Id, now).Count(it => it.Kind == ChatKind.Request && it.PlayerId == player) >= MostRequests)
            throw new Refusal(Refused.NotAllowed, $"{MostRequests} requests for dice are open");
        if (wish.MessageType == ChatKind.Message)
            return Texts.Clean(wish.Message ?? "", LongestText) is { Length: > 0 } text ? text : throw new Refusal(Refused.NotAllowed, "the message is empty");
        if (wish.MessageType is not (ChatKind.TeamReward or ChatKind.PassReward))
            return "";
        // Each kind has its own hour: she may well buy a pass and a gift for the team in one visit to the shop.
        var forPass = wish.MessageType == ChatKind.PassReward;
        var last = forPass ? membership.PassRewardedAt : membership.RewardedAt;
        if ((now - last).Duration() < BetweenRewards)
            throw new Refusal(Refused.NotAllowed, "her last reward is too recent");
        if (forPass)
            teams.NotePassReward(player, now);
        else teams.NoteReward(player, now);
        return forPass ? "" : Reward(wish.Message ?? "");
    }

    sealed record Line(string? ItemTypeName, int Amount);

    /// Games pay out what the text says.
    string Reward(string text) =>
        JsonSerializer.Deserialize<List<Line?>>(text, Json.Plain) is { Count: > 0 and <= MostRewardLines } lines && lines.TrueForAll(IsFair)
            ? JsonSerializer.Serialize(lines, Json.Plain)
            : throw new Refusal(Refused.NotAllowed, "the reward is unknown or too large");

    bool IsFair(Line? line) => line is { Amount: > 0 and <= LargestReward } && content.Items.Any(it => it.Type == line.ItemTypeName);

    /// The message in whose list a member enters or strikes out herself.
    ChatMessage? Concerned(Call call, string? list, string player)
    {
        if (list != "ReceivedTeamCollectables" || chat.Get(call.Key) is not { } message)
            return null;
        Caller(call, TeamOf(message.TeamId).Players.Where(it => it == player));
        return message;
    }

    Team TeamOf(string id) => teams.Get(id) ?? throw new Refusal(Refused.NotFound, "no such team");

    string Caller(Call call, IEnumerable<string> players) =>
        accounts.OwnAmong(call, players).FirstOrDefault() ?? throw new Refusal(Refused.NotAllowed, "the caller has no say in this");
}
