namespace Vistrel;

/// The shape of a way from one place to another.
public interface IMoveTweener
{
    /// The place after the part `t` of the time, 0 to 1.
    IMoveTarget Tween(IMoveTarget fromTarget, IMoveTarget toTarget, float t);
}
