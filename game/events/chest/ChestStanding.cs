namespace Wendlow;

/// How far a team's points have filled its chest.
public sealed record ChestStanding(IReadOnlyList<TierItem> Tiers, long Total)
{
    public int Reached => Tiers.TakeWhile(tier => Total >= tier.TierGoal).Count();

    public TierItem Shown => Tiers[Math.Max(0, Reached - 1)];

    public TierItem Next => Tiers[Math.Min(Reached, Tiers.Count - 1)];

    /// There is a tier behind the team, and one ahead.
    public bool IsBetweenTiers => Shown != Next;

    /// Of the way to the next tier, 0 to 1.
    public float Progress
    {
        get
        {
            var from = IsBetweenTiers ? Shown.TierGoal : 0;
            return Math.Clamp((float)(Total - from) / Math.Max(1, Next.TierGoal - from), 0, 1);
        }
    }

    /// Multiplies the cash in a prize, one line at most, by the scale of the city in which she is. The standings show it as the setting has it.
    public static List<IEconomyItem> InHerCity(List<IEconomyItem> items)
    {
        if (items.Find(item => item.TypeName == EconomyManager.Instance.MainCurrencyConfig?.TypeName) is { } cash)
            cash.Amount = (int)(cash.Amount * WendlowUserDataManager.GetCurrentCityConfig().CashScale);
        return items;
    }
}
