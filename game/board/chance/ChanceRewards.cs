namespace Wendlow;

/// What a chance card brings. The card's face and the payment both ask here, so that they cannot differ.
public static class ChanceRewards
{
    const string Cash = "Cash";

    /// Cash is worth more in later cities, and a card without an effect brings `fallback`. An amount is cut to a whole number only after both multiplications.
    public static List<IEconomyItem> InCity(IChanceActionCard card, Economy economy, float cashScale, EconomyItemQuantity? fallback, int times = 1)
    {
        var rewards = card.GetEffects(economy);
        if (rewards.Count == 0 && fallback != null)
            rewards = [fallback.GetEconomyItem()];
        foreach (var item in rewards)
            item.Amount = (int)((item.TypeName == Cash ? cashScale : 1) * ((float)item.Amount * times));
        return rewards;
    }
}
