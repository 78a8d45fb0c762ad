namespace Vistrel;

/// Swells a node at once and lets it settle. The first size counts from the second one.
public sealed class PunchScaleEffect(Node2D target, float punchScale, float finalScale = 1, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger() => Punch(target, punchScale, finalScale, duration);

    internal static void Punch(Node2D target, float punchScale, float finalScale, float duration)
    {
        var curve = new Curve(new(0, target.Scale.X, -1, 1), new(0.1f, finalScale * punchScale), new(1, finalScale));
        EffectMotions.Play(target, nameof(Node2D.Scale), duration, t => target.Scale = new(curve.At(t)));
    }
}
