using static LiveOps.TeamRequests;

namespace LiveOps;

/// The chat of her team.
partial class TeamsManager<TTeamData, TUserData>
{
    const int NotSent = -1;
    const string NoChat = "Cannot get team messages when not in team";

    static List<string> MessageFields =>
    [
        "created_at", "expires_at", "_id", "player_id", "message_type", "message", TeamChatMessage.CollectablesField,
        "player._id", "player.FacebookId", "player.Name", "player.Avatar", "player.PurchasedPassExpiresAt",
    ];

    public TeamChatPlayer? GetTeamChatPlayer() => _getTeamChatPlayer?.Invoke();

    /// The newest first, which counts as seen from now on.
    public async Task<List<TeamChatMessage>?> GetChat(int skip, int limit)
    {
        if (TeamId is not { Length: > 0 } teamId)
            return Failed<List<TeamChatMessage>>(NoChat);
        var reply = await ListMessages(teamId, skip, limit, MessageFields);
        if (!reply.Success)
            return Failed<List<TeamChatMessage>>("Could not get chat messages for team " + teamId);
        LastSeenChatMessageId = reply.Data?.FirstOrDefault()?.Id;
        return reply.Data;
    }

    /// Fetches only the message's id, to see whether there is anything new.
    public async Task<TeamChatMessage?> GetLastChatMessage()
    {
        if (TeamId is not { Length: > 0 } teamId)
            return Failed<TeamChatMessage>(NoChat);
        var reply = await ListMessages(teamId, 0, 1, ["_id"]);
        return reply.Success ? reply.Data?.FirstOrDefault() : Failed<TeamChatMessage>("Could not get last chat message for team " + teamId);
    }

    /// Returns 0 when it is posted and -1 when not. A message that names nobody is her own.
    /// Our service reads only kind, text and sender: how the sender looks, when it expires and who may take a reward it finds out by itself.
    public async Task<int> SendMessage(string? teamId, TeamChatMessage chat)
    {
        if (string.IsNullOrEmpty(teamId))
        {
            LogError("Team id was null or empty");
            return NotSent;
        }
        chat.Player ??= GetTeamChatPlayer();
        chat.SenderId ??= Me;
        chat.SetMessageExpiration();
        var sending = Post<JObject>("chat-send", new
        {
            TeamId = teamId,
            chat.Player,
            PlayerId = chat.SenderId,
            chat.MessageType,
            Message = chat.Message ?? "",
            expires_at = chat.ExpiresAt,
            ReceivedTeamCollectables = chat.ContributedIds,
        });
        var reply = await Answered(sending, "Could not send message to team with id " + teamId);
        if (!reply.Success)
            return NotSent;
        if (reply.Data?["id"] is { } id)
            LastSeenChatMessageId = id.ToString();
        return reply.Code;
    }

    public async Task<bool> DeleteChatMessage(string? id)
    {
        if (!string.IsNullOrEmpty(id))
            return await Delete(Chat, id) ?? Failed("Could not delete message with id " + id);
        Log.Error("You need to pass a message id to remove.");
        return false;
    }

    /// Enters her among those who have answered a request. False also when the request is full, has expired or knows her already.
    public async Task<bool> IncChatMessageCollectable(string? messageId) =>
        !string.IsNullOrEmpty(messageId) && await Push(Chat, messageId, TeamChatMessage.CollectablesField, Me) == true;

    /// Strikes off her share of a reward. The service refuses a second time.
    public async Task<bool> DecreaseChatMessageCollectable(string? messageId) =>
        !string.IsNullOrEmpty(messageId) && await Pull(Chat, messageId, TeamChatMessage.CollectablesField, Me) != null;

    /// For what is posted while the chat is closed: what she has not read there stays unread, though this is newer.
    async Task<int> SendFromElsewhere(TeamChatMessage chat)
    {
        var seen = LastSeenChatMessageId;
        var hasRead = await GetLastChatMessage() is not { } last || last.Id == seen;
        var code = await SendMessage(TeamId, chat);
        if (!hasRead)
            LastSeenChatMessageId = seen;
        return code;
    }

    static Task<OlvixApiHttpResponse<List<TeamChatMessage>>> ListMessages(string teamId, int skip, int limit, List<string> fields) => List<TeamChatMessage>(
        "chat-list", AggregateQuery.Build(Chat, new() { ["team_id"] = "$id " + teamId }, new() { ["created_at"] = -1 }, limit, projection: fields), skip);
}
