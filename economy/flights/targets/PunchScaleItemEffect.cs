namespace Tallymar;

/// Swells the place of the item that a view shows, as if something had hit it.
public sealed class PunchScaleItemEffect(
    IItemView<IEconomyItem>? itemSource, ItemVisualsHandle? visualsHandle, float punchScale, float finalScale = 1, float duration = 0.3f) : ITriggerEffect
{
    readonly ItemMoveTarget _target = new(itemSource, visualsHandle);

    public void Trigger()
    {
        if (_target.Handle is { } handle)
            new PunchScaleTargetEffect(handle, punchScale, finalScale, duration).Trigger();
    }
}
