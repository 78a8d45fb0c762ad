namespace Wendlow;

/// What there is to win for friends who come along, and the button that invites them.
public sealed class InviteFriendsView : DOTweenViewPopupAnimation
{
    public InviteFriendsView(EconomyAssets items)
    {
        QuestItemView = new(items.RowVisuals, [0.33f, 0.66f], [new(items.Dice, 10), new(items.Dice, 20)]);
        Popup = new(Terms.Get("invite_friends_title"))
        {
            Children = [new Explanation(Picture.Shipped("love-letter"), Terms.Get("Invite/Hint")), QuestItemView, InviteButton],
        };
    }

    public Button CloseButton => Popup.Close;

    /// The screen also comes when the dice have run out, so the key that rolls must not press it.
    public PushButton InviteButton { get; } = new(Terms.Get("Invite/Invite")) { Spends = true };

    public SubGoalQuestItemView QuestItemView { get; }
}
