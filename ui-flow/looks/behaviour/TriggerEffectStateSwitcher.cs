/*
 * Sets off an effect on entering a state whose value is true.
 */
namespace Vistrel;

public sealed class TriggerEffectStateSwitcher(ITriggerEffect? triggerEffect, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    /// <summary>
    /// When true, a change that goes through `SetState` triggers nothing.
    /// </summary>
    public bool OnlyWhenAnimating { get; init; }

    protected override void SetState(bool fromValue, bool value)
    {
        if (value && !OnlyWhenAnimating)
            triggerEffect?.Trigger();
    }

    protected override Tween? AnimateState(bool fromValue, bool value, float duration, Ease ease, Node runner)
    {
        if (value)
            triggerEffect?.Trigger();
        // The effect is already triggered, whatever the duration: no tween.
        return null;
    }
}
