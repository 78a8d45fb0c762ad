/*
 * Builds a popup with a scrolling grid of goals above a hint. `Init` puts the place into the title
 * and has the pool fill a row for each goal.
 */
namespace Wendlow;

/// All goals of a far place, with a mark at those that the team has reached.
public sealed class StarDestinationRewardsView : DOTweenViewPopupAnimation
{
    readonly ItemViewPool<StarDestinationRewardsItemView> _rewardPool;

    public StarDestinationRewardsView(ItemVisualsHandle rewardVisuals)
    {
        var rows = new Grid { Gap = new(Gaps.XS), Padding = Gaps.S, Least = 760 };
        var list = new Pane(940, lowHeight: 600) { Children = [new Hollow { Anchor = Anchor.Fill }, new ScrollView { Anchor = Anchor.Fill, Content = rows }] };
        var hint = new Label { Text = Terms.Get("StarDestinations/PaidAtTheEnd"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
        // The pool puts its rows into the grid inside the scroll view and calls this function to
        // make one.
        _rewardPool = new(rows, () => new(rewardVisuals));
        Popup = new() { Broad = Sizes.BroadPopup, Ribbon = { Tone = Hues.Event }, Children = [list, hint] };
    }

    public Button CloseButton => Popup.Close;

    public void Init(string name, IReadOnlyList<StarDestinationRewardItem> tierItems, int score)
    {
        Popup.Title = Terms.Get("StarDestinations/StarDestinationRewards").Replace("[X]", name);
        // Meeting a goal exactly counts: a score of 50 marks the goal of 50, but not that of 51.
        _rewardPool.SetForEach(tierItems, (tier, row) => row.Init(tier, reached: score >= tier.Goal));
    }
}
