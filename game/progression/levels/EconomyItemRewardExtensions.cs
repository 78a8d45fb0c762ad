namespace Wendlow;

/// How the levels name their rewards.
public static class EconomyItemRewardExtensions
{
    /// "50 cash", or "Card pack".
    public static string Title(this EconomyItemReward reward)
    {
        var name = Terms.OrText(reward.ItemConfig.ItemVisualConfigs[0].GetName(reward.Amount));
        return reward.Amount == 1 ? name : $"{reward.Amount.GetPrettyNumber()} {name.ToLower()}";
    }
}
