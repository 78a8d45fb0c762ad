namespace Wendlow;

/// How many dice the player puts on a throw. Most of what it brings is multiplied by that number.
partial class WendlowUserDataManager
{
    const int LargestMultiplier = 1000;

    /// With more dice than this only the first multiplier is on offer. That is a rule of the game and no slip.
    const int Plenty = 10_000;

    public static int DiceMultiplierIndex
    {
        get => Data.DiceMultiplierIndex;
        set => Change(it => it.DiceMultiplierIndex = value);
    }

    public static IReadOnlyList<int> DiceMultipliers =>
        FirebaseManager.GetRemoteConfigValue<List<int>>("DiceMultipliers", all => all.All(it => it is > 0 and <= LargestMultiplier)) ?? [];

    /// The share of her dice that the player may put on one throw.
    public static float MultiplierThreshold => FirebaseManager.GetRemoteConfigFloatValue("MultiplierThreshold", share => share >= 0);

    /// A stored place that the list no longer has becomes the nearest one.
    public static int GetDiceMultiplier()
    {
        if (!HasMultipliers(EconomyManager.Current))
            return 1;
        var multipliers = DiceMultipliers;
        var index = Math.Clamp(DiceMultiplierIndex, 0, Math.Max(0, multipliers.Count - 1));
        if (index != DiceMultiplierIndex)
            DiceMultiplierIndex = index;
        return multipliers.Count == 0 ? 1 : multipliers[index];
    }

    /// The highest that the player can afford without using up her dice in a few throws.
    public static int GetMaxDiceMultiplierIndex(Economy economy, ScriptableObjectItemConfig diceItemConfig)
    {
        var dice = economy.AmountOf(diceItemConfig);
        if (!HasMultipliers(economy) || dice > Plenty)
            return 0;
        var stake = MultiplierThreshold * dice;
        return Math.Max(0, DiceMultipliers.ToList().FindLastIndex(multiplier => multiplier <= stake));
    }

    /// So many dice she must have to choose this multiplier. None where none are enough.
    public static int? DiceFor(int multiplier) => MultiplierThreshold > 0 ? (int)MathF.Ceiling(multiplier / MultiplierThreshold) : null;

    public static void ResetDiceMultiplierToMaxAvailable(Economy economy, ScriptableObjectItemConfig diceItemConfig) =>
        DiceMultiplierIndex = GetMaxDiceMultiplierIndex(economy, diceItemConfig);

    public static bool HasEnoughDiceForMultiplier(Economy? economy, ScriptableObjectItemConfig? diceItemConfig, int multiplierIndex) =>
        HasEnoughDiceForMultiplier(economy, diceItemConfig, multiplierIndex, DiceMultipliers);

    /// Where no dice are counted there are always enough.
    public static bool HasEnoughDiceForMultiplier(
        Economy? economy, ScriptableObjectItemConfig? diceItemConfig, int multiplierIndex, IReadOnlyList<int>? multipliers) =>
        multiplierIndex >= 0 && multiplierIndex < multipliers?.Count
        && (economy?.GetItem(diceItemConfig) is not { } dice || dice.Amount >= multipliers[multiplierIndex]);

    static bool HasMultipliers(Economy? economy) => economy?.AmountOf(Own.Value.Items?.MultiplierUnlock) > 0;
}
