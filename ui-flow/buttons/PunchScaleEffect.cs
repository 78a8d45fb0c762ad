namespace Vistrel;

/// Swells a node at once and lets it settle. `punchScale` is a multiple of `finalScale`.
public sealed class PunchScaleEffect(Node target, float punchScale, float finalScale = 1, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger() => Punch(target, punchScale, finalScale, duration);

    internal static void Punch(Node target, float punchScale, float finalScale, float duration) =>
        EffectMotions.Scale(target, duration, new(0.1f, finalScale * punchScale), new(1, finalScale));
}
