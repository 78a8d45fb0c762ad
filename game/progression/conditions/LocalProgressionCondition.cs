namespace Wendlow;

/// The player's experience lies within the bounds that are in use, or on them.
public sealed class LocalProgressionCondition : ICondition
{
    public bool UseMinProgression { get; init; }
    public int MinProgression { get; init; }
    public bool UseMaxProgression { get; init; }
    public int MaxProgression { get; init; }

    static long Progression => EconomyManager.Instance.ProgressionCurrencyAmount;

    public bool Evaluate() => new OptionalBounds(UseMinProgression, MinProgression, UseMaxProgression, MaxProgression).Contains(Progression);
}
