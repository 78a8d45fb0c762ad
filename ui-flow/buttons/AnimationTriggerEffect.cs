namespace Vistrel;

/// Plays a clip on a node that can be seen.
public sealed class AnimationTriggerEffect(Node target, Clip clip) : ITriggerEffect
{
    public void Trigger()
    {
        if (target.Shown)
            target.Play(clip);
    }
}
