namespace Wendlow;

/// What the teams' screens share in their dealings with the service.
static class TeamCalls
{
    public static TeamsManager<WendlowTeamData, WendlowUserData> Teams => WendlowManager.TeamsManager;

    public static TakenPresents TakenGifts => new(it => it.TakenGifts, Teams.RemoveRequestedItem);

    public static TakenPresents TakenRewards => new(it => it.TakenTeamRewards, Teams.DecreaseChatMessageCollectable);

    /// The dice from mates that she has not taken. None when the service refuses.
    public static async Task<List<ReceivedItem>?> GetGifts()
    {
        var gifts = await TakenGifts.Compare(Teams.GetRequestedItems, gift => gift.Id);
        return gifts?.FindAll(gift => !TakenGifts.Contains(gift.Id));
    }

    /// The `newest` messages, and behind them every older reward that still waits for her. She has no share any more in those that she has taken.
    /// None when the service refuses.
    public static async Task<List<TeamChatMessage>?> GetMessages(int newest)
    {
        var messages = await TakenRewards.Compare(() => Teams.GetChat(0, newest), message => NamesHer(message) ? message.Id : null);
        foreach (var message in messages?.Where(message => TakenRewards.Contains(message.Id)) ?? [])
            message.ContributedIds?.Remove(OlvixApi.PlayerID);
        return messages;
    }

    /// Whether the message names her among those who may take part of its reward, or who have answered its request.
    public static bool NamesHer(TeamChatMessage message) => message.ContributedIds?.Contains(OlvixApi.PlayerID) == true;

    /// The team's log learns why, once the member is out.
    public static async Task<bool> KickWithReason(string playerId, string? name, string reason)
    {
        if (!await Teams.KickPlayer(playerId))
            return false;
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.Kicked, new KickPayload { Reason = reason }, name ?? "").Forget();
        return true;
    }
}
