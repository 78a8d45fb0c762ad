/*
 * Builds the table that pairs the name of a message kind with a factory for its view. Messages and
 * requests have two entries each, and the one whose name starts with "My" makes the view with mine
 * set to true, so "MyRequest" leads to the player's own form of a request.
 */
using static LiveOps.TeamChatMessageType;

namespace Wendlow;

/// Which view shows which kind of message. A kind that is not listed is not shown.
static class ChatTemplates
{
    /// <summary>
    /// These kinds share one view class, which is told the kind's name: Kicked gives an entry
    /// "Kicked" that makes a ChatSystemMessageItemView("Kicked").
    /// </summary>
    static readonly TeamChatMessageType[] Notices = [LeftTeam, JoinedTeam, JoinRequestDeclined, JoinRequestAccepted, Kicked, Promoted, Demoted];

    public static List<ItemTypeConfig<ChatItemView>> All(ItemVisualsHandle rewardVisuals) =>
    [
        new(nameof(Message), () => new ChatMessageItemView(mine: false)),
        new("My" + Message, () => new ChatMessageItemView(mine: true)),
        new(nameof(Request), () => new ChatRequestItemView(mine: false)),
        new("My" + Request, () => new ChatRequestItemView(mine: true)),
        .. Notices.Select(kind => new ItemTypeConfig<ChatItemView>($"{kind}", () => new ChatSystemMessageItemView($"{kind}"))),
        new(nameof(PassReward), () => new ChatTeamRewardMessageItemView(nameof(PassReward), rewardVisuals)
        {
            RewardFirebaseKey = "TeamPassReward",
            RewardReasonTerm = "Chat/PassGift",
        }),
        new(nameof(TeamReward), () => new ChatTeamRewardMessageItemView(nameof(TeamReward), rewardVisuals)
        {
            RewardsFromMessage = true,
            RewardReasonTerm = "Chat/TeamGift",
        }),
    ];
}
