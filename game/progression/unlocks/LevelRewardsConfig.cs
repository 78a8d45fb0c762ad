namespace Wendlow;

/// A table of what levels bring, each under a title. Nothing reads it: the game has its levels from `GameContent.Levels`.
public sealed class LevelRewardsConfig
{
    public List<LevelUpRewardConfig> LevelRewards { get; init; } = [];
}

public sealed record LevelUpRewardConfig(string TitleTerm, int LevelRequired, List<EconomyItemQuantity> Rewards);
