namespace Vistrel;

/// Brings a node to a size, such as that of a pressed button.
public sealed class ScaleTriggerEffect(Node2D target, float targetValue, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger()
    {
        var curve = new Curve(new(0, target.Scale.X, -1, 1), new(1, targetValue));
        EffectMotions.Play(target, nameof(Node2D.Scale), duration, t => target.Scale = new(curve.At(t)));
    }
}
