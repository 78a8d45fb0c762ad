namespace Wendlow;

/// A table of what levels bring, each under a title. What the levels of the game bring stands in `GameContent.Levels`.
public sealed class LevelRewardsConfig
{
    public List<LevelUpRewardConfig> LevelRewards { get; init; } = [];
}

public sealed record LevelUpRewardConfig(string TitleTerm, int LevelRequired, List<EconomyItemQuantity> Rewards);
