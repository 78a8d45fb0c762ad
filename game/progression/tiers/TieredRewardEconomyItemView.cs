/*
 * Adds a card to the tiered item view: amount and bar, and beside them the reward of the current
 * tier. The constructor fills the controls `AmountText` and `SetProgress`, and `Init` adds the
 * reward.
 */
namespace Wendlow;

/// The way to the next goal, and what waited there when the view was filled.
public sealed class TieredRewardEconomyItemView : TieredEconomyItemView
{
    public TieredRewardEconomyItemView(ItemVisualsHandle visuals)
    {
        var bar = new Bar { Height = 40 };
        UpcomingRewardItemView = new(visuals);
        AmountText = new() { Style = Fonts.Label };
        SetProgress = new ImageFillSetProgress(share => bar.Value = share);
        var way = new Column(Gaps.XS) { Grow = 1, Children = [AmountText, bar] };
        Children = [new Card { Children = [new Row(Gaps.M) { Align = Align.Center, Children = [way, UpcomingRewardItemView] }] }];
    }

    public TierRewardItemView UpcomingRewardItemView { get; }

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        // The reward is looked up once, by `Amount` as it stands after the base `Init`. Later
        // changes do not reach it from here.
        base.Init(economy, itemFactory);
        if (itemFactory is TieredCurrencyItemConfig tiers)
            UpcomingRewardItemView.Init(tiers.GetCurrentTierIndexReward(Amount));
    }
}
