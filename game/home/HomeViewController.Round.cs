namespace Wendlow;

/// What a throw costs.
partial class HomeViewController
{
    /// False when the dice do not suffice for another round like this one.
    public async Task<bool> PlayRound(CancellationToken token, int? diceThrowOverride = null)
    {
        var (economy, price) = (EconomyManager.Instance.Economy, Items.Dice.Create(WendlowUserDataManager.GetDiceMultiplier()));
        if (!economy.CanRemove(price))
            return false;
        // First the throw: one that fails costs nothing.
        var roll = Board.ThrowDice(diceThrowOverride);
        economy.RemoveItem(price);
        CurrencyTracker.Instance?.CurrencyUsed(price.TypeName, price.Amount, "Roll");
        await Board.PlayRound(roll, token);
        return economy.CanRemove(price);
    }
}
