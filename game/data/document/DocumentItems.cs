namespace Wendlow;

/// The item types whose balances the player's document follows.
public sealed record DocumentItems
{
    /// Holds the score; its tiers are the levels.
    public required ScriptableObjectItemConfig ProgressionCurrency { get; init; }
    public required RechargableItemConfig Dice { get; init; }
    public required CurrencyItemConfig GoldPass { get; init; }
    public required CurrencyItemConfig DiamondPass { get; init; }
    public required CurrencyItemConfig GoldToDiamondPass { get; init; }
    /// The shields: those that have a cap, and those that come on top of it.
    public required CappedItemConfig LifeBuoy { get; init; }
    public required CurrencyItemConfig NoCapShield { get; init; }

    /// Each is worth a thousand points.
    public required ScriptableObjectItemConfig ThousandExperience { get; init; }
    public required UpgradeItemConfig MultiplierUnlock { get; init; }
}
