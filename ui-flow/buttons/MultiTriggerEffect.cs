/*
 * Sets off several effects in list order, passing over null ones.
 */
namespace Vistrel;

public sealed class MultiTriggerEffect(params IReadOnlyList<ITriggerEffect?> childEffects) : ITriggerEffect
{
    public void Trigger()
    {
        foreach (var effect in childEffects)
            effect?.Trigger();
    }
}
