namespace Vistrel;

public interface IMoveBetweenTargets
{
    void Tween(IMoveTarget target, IMoveTweener moveTweener, float duration, Action? onReachCallback = null);
}
