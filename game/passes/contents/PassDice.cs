namespace Wendlow;

/// The room for more dice that comes with the tracks of the travel pass.
static class PassDice
{
    /// Diamond adds to what gold gives.
    public static int Increase(PassTierType track) => track switch
    {
        PassTierType.Tier2 => Increase(PassTierType.Tier1) + Setting("DiamondPassDiceCapIncrease"),
        PassTierType.Tier1 => Setting("GoldPassDiceCapIncrease"),
        _ => 0,
    };

    public static int Limit(RechargableItemConfig dice, PassTierType track) => dice.DefaultMaxAmount + Increase(track);

    public static string StockText(int limit) => Terms.Get("PassStockDice").Replace("[0]", $"{limit}");

    static int Setting(string name) => Math.Max(0, FirebaseManager.GetRemoteConfigIntValue(name));
}
