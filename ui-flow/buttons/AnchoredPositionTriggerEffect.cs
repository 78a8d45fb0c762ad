/*
 * Slides a living node's `Offset` in a straight line from where it stands when triggered; the last
 * call sets the exact target.
 */
namespace Vistrel;

public sealed class AnchoredPositionTriggerEffect(Node2D? target, Vector2 targetAnchoredPosition, float duration = 0.3f) : ITriggerEffect
{
    public void Trigger()
    {
        if (!target.IsAlive())
            return;
        var from = target.Offset;
        EffectMotions.Play(target, nameof(Node2D.Offset), duration, t => target.Offset = t >= 1
            ? targetAnchoredPosition
            : Vector2.Lerp(from, targetAnchoredPosition, t));
    }
}
