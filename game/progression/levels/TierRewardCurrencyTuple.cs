namespace Wendlow;

/// One level and what it brings. Levels count from 0 here, and from 1 for the player.
public sealed record TierRewardCurrencyTuple(TieredCurrencyItemConfig ItemConfig, int TierIndex)
{
    public TierReward TierReward => ItemConfig.Tiers[TierIndex].TierReward;

    /// What opens at this level, if anything does.
    public UpgradeItemConfig? UpgradeItemConfig => Types.OfType<UpgradeItemConfig>().FirstOrDefault();

    public ExperienceRewardType Kind =>
        UpgradeItemConfig == null ? ExperienceRewardType.Reward
        : Types.Any(type => type is GameEventUpgradeItemConfig) ? ExperienceRewardType.Event
        : Types.Any(type => type is TileUpgradeItemConfig) ? ExperienceRewardType.Tile
        : ExperienceRewardType.Feature;

    public string KindTerm => Kind == ExperienceRewardType.Reward ? "Reward" : $"New{Kind}";

    public SKColor KindTone => Kind switch
    {
        ExperienceRewardType.Event => Hues.Event,
        ExperienceRewardType.Feature => Hues.Info,
        ExperienceRewardType.Tile => Hues.Go,
        _ => Hues.Gold,
    };

    IEnumerable<ScriptableObjectItemConfig> Types => TierReward.Rewards.Select(reward => reward.ItemConfig);
}
