namespace Vistrel;

/// Something that can be sent from target to target.
public interface IMoveBetweenTargets
{
    void Tween(IMoveTarget target, IMoveTweener moveTweener, float duration, Action? onReachCallback = null);
}
