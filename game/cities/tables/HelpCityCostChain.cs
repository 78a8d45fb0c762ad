namespace Wendlow;

/// What each step of help costs, the same for all locals of a city. The rewards beside the costs are read, but never paid: help brings points.
public sealed class HelpCityCostChain(IReadOnlyList<EconomyItemQuantity> economyItems, IReadOnlyList<EconomyItemQuantity> rewardItems)
{
    public HelpCityCostChain() : this([], [])
    {
    }

    /// A copy for a city where the locals need more.
    public HelpCityCostChain(HelpCityCostChain other, float cashScale) : this(Scaled(other.EconomyItems, cashScale), Scaled(other.RewardItems, cashScale))
    {
    }

    public IReadOnlyList<EconomyItemQuantity> EconomyItems => economyItems;
    public IReadOnlyList<EconomyItemQuantity> RewardItems => rewardItems;

    /// For somebody who has had so many steps. Behind the end of the chain its last price holds.
    public EconomyItemQuantity CostAfter(int steps) => economyItems[Math.Clamp(steps, 0, economyItems.Count - 1)];

    static EconomyItemQuantity[] Scaled(IEnumerable<EconomyItemQuantity> lines, float scale) => [.. lines.Select(line => new EconomyItemQuantity(line, scale))];
}
