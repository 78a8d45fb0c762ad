namespace Wendlow;

/// A card for each level, all at once. Nothing uses it today: `LevelList` makes only the cards in sight.
public sealed class LevelUpRewardItemViewPool(Node container, ItemVisualsHandle visuals)
{
    public ItemViewPool<LevelUpRewardItemView> ViewPool { get; } = new(container, () => new(visuals));

    /// The cards stay blank; whoever shows them fills them.
    public void Init(TieredCurrencyItemConfig levelConfig, Economy economy) => ViewPool.GetItemViews(levelConfig.GetTierRewards().Count);

    public LevelUpRewardItemView? GetUpgradeItemView(UpgradeItemConfig upgradeItemConfig) =>
        ViewPool.GetItemViews().FirstOrDefault(card => card.UpgradeItemConfig == upgradeItemConfig);
}
