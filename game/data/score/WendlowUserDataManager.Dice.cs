namespace Wendlow;

/// How many dice the player puts on a throw. All that it brings is multiplied by as much.
partial class WendlowUserDataManager
{
    const int LargestMultiplier = 1000;

    /// With more dice than this nobody has to be held back from wasting them.
    const int Plenty = 10_000;

    /// The place of the chosen one among the multipliers.
    public static int DiceMultiplierIndex
    {
        get => Math.Clamp(Data.DiceMultiplierIndex, 0, DiceMultipliers.Count - 1);
        set => Change(it => it.DiceMultiplierIndex = value);
    }

    public static IReadOnlyList<int> DiceMultipliers =>
        FirebaseManager.GetRemoteConfigValue<List<int>>("DiceMultipliers", all => all.Count > 0 && all.All(it => it is > 0 and <= LargestMultiplier))!;

    public static int GetDiceMultiplier() => HasMultipliers ? DiceMultipliers[DiceMultiplierIndex] : 1;

    /// The highest that the player can afford without using up her dice in a few throws.
    public static int GetMaxDiceMultiplierIndex()
    {
        var dice = nameof(EconomyAssets.Dice).GetEconomyItem()?.Amount ?? 0;
        var share = FirebaseManager.GetRemoteConfigFloatValue("MultiplierThreshold", it => it >= 0);
        return !HasMultipliers || dice > Plenty ? 0 : Math.Max(0, DiceMultipliers.ToList().FindLastIndex(multiplier => multiplier <= share * dice));
    }

    static bool HasMultipliers => nameof(EconomyAssets.DiceMultiplierUnlock).GetEconomyItem() is { Amount: > 0 };
}
