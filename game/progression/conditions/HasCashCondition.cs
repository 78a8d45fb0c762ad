namespace Wendlow;

/// The player has enough for all the help that her newest city needs.
public sealed class HasCashCondition : ICondition
{
    public required HasCashForLocalsController HasCashForLocalsController { get; init; }

    public bool Evaluate() => HasCashForLocalsController.CanAfford;
}
