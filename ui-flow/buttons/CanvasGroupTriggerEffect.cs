namespace Vistrel;

/// Fades a node to an opacity. Each frame goes on from the one before, so most of the way is done early.
public sealed class CanvasGroupTriggerEffect(Node2D? target, float targetValue, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger()
    {
        if (target.IsAlive())
            EffectMotions.Play(target, nameof(Node2D.Alpha), duration, t => target.Alpha = t >= 1 ? targetValue : Calc.Mix(target.Alpha, targetValue, t));
    }
}
