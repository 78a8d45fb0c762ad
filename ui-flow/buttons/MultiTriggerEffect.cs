namespace Vistrel;

/// Sets off several effects, one after the other in the same moment.
public sealed class MultiTriggerEffect(params IReadOnlyList<ITriggerEffect?> childEffects) : ITriggerEffect
{
    public void Trigger()
    {
        foreach (var effect in childEffects)
            effect?.Trigger();
    }
}
