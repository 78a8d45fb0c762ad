namespace Tallymar;

/// Lets the counter at a destination count to the balance, also while it is held back.
public sealed class TriggerAnimateCurrencyTargetEffect(MoveTargetHandle handle) : ITriggerEffect
{
    public void Trigger() => handle.TargetScript?.FindAbove<RefreshingEconomyItemView>()?.TriggerAnimateToActualValue();
}
