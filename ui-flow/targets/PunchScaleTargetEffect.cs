namespace Vistrel;

/// Swells whatever is the destination now, as if something had hit it.
public sealed class PunchScaleTargetEffect(MoveTargetHandle? handle, float punchScale, float finalScale = 1, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger()
    {
        if (handle?.TargetScript?.Parent is { } target)
            PunchScaleEffect.Punch(target, punchScale, finalScale, duration);
    }
}
