namespace Wendlow;

public static class StarDestinationRewardExtensions
{
    /// The items of all goals that this score has reached, in their order. A type that the game does not know is left out.
    public static List<IEconomyItem> ReachedBy(this IEnumerable<StarDestinationRewardItem> tiers, int score) =>
        [.. tiers.Where(tier => tier.Goal <= score).Select(tier => tier.GetEconomyItem()).OfType<IEconomyItem>()];
}
