namespace Wendlow;

/// What a chance card brings. The card's face and the payment both ask here, so that they cannot differ.
public static class ChanceRewards
{
    const string Cash = "Cash";

    /// Before the multiplier. Cash is worth more in later cities, and a card without an effect brings `fallback`.
    public static List<IEconomyItem> InCity(IChanceActionCard card, Economy economy, float cashScale, EconomyItemQuantity? fallback)
    {
        var rewards = card.GetEffects(economy);
        if (rewards.Count == 0 && fallback != null)
            rewards = [fallback.GetEconomyItem()];
        foreach (var cash in rewards.Where(item => item.TypeName == Cash))
            cash.Amount = (int)(cashScale * cash.Amount);
        return rewards;
    }
}
