namespace Tallymar;

/// Lets the counter of the item that a view shows count up, also while it is held back.
public sealed class TriggerAnimateCurrencyItemEffect(IItemView<IEconomyItem>? itemSource, ItemVisualsHandle? visualsHandle) : ITriggerEffect
{
    readonly ItemMoveTarget _target = new(itemSource, visualsHandle);

    /// By the item's whole amount each time, instead of to the balance: for an effect that is set off once.
    public bool AnimateByItemAmount { get; init; }

    public void Trigger()
    {
        var counter = _target.Handle?.TargetScript?.FindAbove<RefreshingEconomyItemView>();
        if (AnimateByItemAmount)
            counter?.TriggerAnimateValueIncrease(itemSource!.GetItem()!.Amount);
        else
            counter?.TriggerAnimateToActualValue();
    }
}
