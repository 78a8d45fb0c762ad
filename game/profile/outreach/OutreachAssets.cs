/*
 * Puts together the screens for invitations, sharing, rating and feedback, with a door to three of
 * them. What is known only at the start comes later: `StartOutreach` gives the feedback screen its
 * host and makes the share screen the chooser.
 */
namespace Wendlow;

partial class Assets
{
    public OutreachAssets Outreach => field ??= new(_catalogue, this);
}

/// The screens that ask the player for something: friends, a rating, her opinion.
public sealed class OutreachAssets(Catalogue assets, Assets all)
{
    public InviteFriendsViewController InviteFriendsScreen => assets.Get<InviteFriendsViewController>(it =>
    {
        it.TopBarCurrencies = [all.Items.Dice];
        it.InvitedFriendsQuestPlacement = all.Quests.InviteQuests;
        it.InvitedFriendsQuestTracker = all.Quests.InvitedFriendsTracker;
        // Three friends win one loot crate. `InviteFriendsView` sets its smaller rewards at 0.33
        // and 0.66 of the bar, which match the first and second friend only while the target is 3.
        it.TriggerQuestConfig = new()
        {
            TriggerName = nameof(QuestAssets.InvitedFriendsTracker),
            TargetAmount = 3,
            RewardItem = new() { ItemTypeName = all.Collectibles.LootCrate.TypeName, Amount = 1 },
        };
        it.GiftVisualHandle = all.Items.GiftVisuals;
        it.ViewLoader = ViewLoader.Template(() => new InviteFriendsView(all.Items));
    });

    public ShareViewController ShareScreen => assets.Get<ShareViewController>();

    public RatePopupViewController RateScreen => assets.Get<RatePopupViewController>();

    /// <summary>
    /// Without the dialog, a text that is too short would be turned down without a word.
    /// </summary>
    public FeedbackViewController FeedbackScreen => assets.Get<FeedbackViewController>(it => it.ConfirmViewController = all.Startup.Confirm);

    public DevDoor InviteFriendsDoor => assets.Get<DevDoor>(it => it.To("Invite friends", stack => stack.Push(InviteFriendsScreen)));
    public DevDoor RateDoor => assets.Get<DevDoor>(it => it.To("Rating", stack => stack.Push(RateScreen)));
    public DevDoor FeedbackDoor => assets.Get<DevDoor>(it => it.To("Feedback", stack => stack.Push(FeedbackScreen)));
}
