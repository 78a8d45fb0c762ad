namespace Vistrel;

/// Fades a node to an opacity.
public sealed class CanvasGroupTriggerEffect(Node2D target, float targetValue, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger()
    {
        var from = target.Alpha;
        EffectMotions.Play(target, nameof(Node2D.Alpha), duration, t => target.Alpha = Ease.OutQuad.Mix(from, targetValue, t));
    }
}
