/*
 * Shows the rewards of one tier in a row, or a star where there is no tier reward. `Init` switches
 * between the two and can be called again.
 */
namespace Wendlow;

/// What one goal brings, in little room.
public sealed class TierRewardItemView : Row
{
    readonly Row _rewards = new(Gaps.S);

    public TierRewardItemView(ItemVisualsHandle visuals)
    {
        QuantityViewPool = new(_rewards, () => ItemTemplates.Reward(visuals));
        Justify = Align.Center;
        Children = [DefaultIcon, _rewards];
    }

    public Image DefaultIcon { get; } = new(Picture.Shipped("glowing-star")) { Size = new(112), DieCut = true, Solid = false };

    public EconomyItemQuantityViewPool QuantityViewPool { get; }

    public void Init(TierReward? tierReward)
    {
        // Null alone brings the star: a tier reward without items leaves an empty row.
        DefaultIcon.Active = tierReward == null;
        _rewards.Active = tierReward != null;
        if (tierReward != null)
            QuantityViewPool.Init(tierReward.EconomyItems());
    }
}
