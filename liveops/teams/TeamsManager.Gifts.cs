using static LiveOps.TeamRequests;

namespace LiveOps;

/// Gifts between mates, and the badges of teams. What a gift is worth is the game's business.
partial class TeamsManager<TTeamData, TUserData>
{
    const int MostGifts = 15;

    /// The gifts that wait for her, the oldest first.
    public async Task<List<ReceivedItem>?> GetRequestedItems()
    {
        var query = AggregateQuery.Build("life_requests", new() { ["player_id"] = "$id " + Me }, null, MostGifts, projection: ["_id", "PlayerName", "Player"]);
        return await List<ReceivedItem>("life-list", query) is { Success: true } reply
            ? reply.Data
            : Failed<List<ReceivedItem>>("Could not get requested items.");
    }

    /// Sends a gift to a mate who has asked for it. The game's own service reads only the two ids.
    public async Task<bool> SendRequestedItem(string? playerId)
    {
        if (string.IsNullOrEmpty(playerId))
            return Failed("Player id was null or empty");
        var sender = GetTeamChatPlayer();
        var reply = await Post<JObject>("life-send", new { PlayerId = playerId, SenderId = Me, SenderName = sender?.Name, Player = sender });
        return reply is { Success: true, Data: not null } || Failed("Could not send item to player with id " + playerId);
    }

    /// Strikes off a gift that she has taken. True only once.
    public async Task<bool> RemoveRequestedItem(string itemId) => await Post<bool>("life-claim", new { MessageId = itemId }, itemId) is { Success: true } reply
        ? reply.Data
        : Failed("Could not remove requested item with id " + itemId);

    public Task<Picture?> GetTeamAvatarSprite(int selectedAvatar) => _getTeamAvatarSprite?.Invoke(selectedAvatar) ?? Task.FromResult<Picture?>(null);
}
