namespace Wendlow;

/// A tool for whoever writes chance cards: stretches their amounts over a range, and weighs them so that a draw is worth what it should be.
public sealed class ChanceCardBalancer
{
    enum Kind { Dice, Loss, Gain }

    public required ScriptableObjectItemConfig DiceItemConfig { get; init; }
    public required ScriptableObjectItemConfig CashItemConfig { get; init; }

    // What a card should bring on average. Losses are negative numbers, here too.
    public float AverageDiceRoll { get; init; }
    public float AverageCashGain { get; init; }
    public float AverageCashLoss { get; init; }

    // The multipliers of the smallest and of the largest amount.
    public (int X, int Y) DiceRange { get; init; }
    public (int X, int Y) CashGainRange { get; init; }
    public (int X, int Y) CashLossRange { get; init; }

    public float TestBalance(IReadOnlyList<IChanceActionCard> cards)
    {
        var economy = new Economy();
        economy.Init([DiceItemConfig, CashItemConfig], null, null);
        return Balance(cards, economy);
    }

    /// Sets the multiplier and the weight of each card, and gives the sum of the weights.
    public float Balance(IReadOnlyList<IChanceActionCard> cards, Economy economy)
    {
        foreach (var card in cards)
            card.ChanceWeight = card.EffectMultiplier = 1;

        var amounts = Measure(cards, economy);
        foreach (var card in cards)
            if (EffectsOf(card, economy) is [var (kind, amount), ..])
                card.EffectMultiplier = Stretch(amount, amounts[kind], kind switch { Kind.Dice => DiceRange, Kind.Loss => CashLossRange, _ => CashGainRange });

        amounts = Measure(cards, economy);
        foreach (var card in cards)
        {
            // A card that brings both counts as one of cash.
            if (EffectsOf(card, economy).OrderBy(effect => effect.Kind == Kind.Dice).ToList() is not [var (kind, _), ..])
                continue;
            var average = amounts[kind].Sum() / cards.Count;
            if (average != 0)
                card.ChanceWeight = kind switch { Kind.Dice => AverageDiceRoll, Kind.Loss => AverageCashLoss, _ => AverageCashGain } / average;
        }
        return cards.Sum(card => card.ChanceWeight);
    }

    /// Amounts that are all alike get the lower end of the range. For losses its upper end stands for an amount of 0.
    static float Stretch(float amount, IEnumerable<float> all, (int X, int Y) range)
    {
        var spread = Math.Max(0, all.Max()) - all.Min();
        return spread == 0 ? range.X : range.X + (range.Y - range.X) / spread * (amount - all.Min());
    }

    ILookup<Kind, float> Measure(IReadOnlyList<IChanceActionCard> cards, Economy economy)
    {
        var amounts = cards.SelectMany(card => EffectsOf(card, economy)).ToLookup(effect => effect.Kind, effect => effect.Amount);
        float Average(Kind kind) => amounts[kind].Sum() / cards.Count;
        Log.Info($"Average Dice: {Average(Kind.Dice)} Cash Loss: {Average(Kind.Loss)} Cash Gain: {Average(Kind.Gain)}");
        return amounts;
    }

    List<(Kind Kind, float Amount)> EffectsOf(IChanceActionCard card, Economy economy) =>
    [
        .. from item in card.GetEffects(economy)
        let isDice = item.TypeName == DiceItemConfig.TypeName
        where isDice || item.TypeName == CashItemConfig.TypeName
        select (isDice ? Kind.Dice : item.Amount < 0 ? Kind.Loss : Kind.Gain, (float)item.Amount),
    ];
}
