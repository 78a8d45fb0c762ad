/*
 * Scales a node from its present size to `targetValue`, unless it is null or dead.
 */
namespace Vistrel;

public sealed class ScaleTriggerEffect(Node? target, float targetValue, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger()
    {
        if (target.IsAlive())
            EffectMotions.Scale(target, duration, new CurveKey(1, targetValue));
    }
}
