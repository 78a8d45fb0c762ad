namespace Vistrel;

/// An arc, highest in its middle.
public sealed class JumpMoveTweener(float jumpHeight) : IMoveTweener
{
    /// The height then counts for each unit of the way.
    public bool ScaleJumpHeight { get; init; }

    public IMoveTarget Tween(IMoveTarget fromTarget, IMoveTarget toTarget, float t)
    {
        var from = fromTarget.Position;
        var to = toTarget.Position;
        var height = jumpHeight * 4 * t * (1 - t) * (ScaleJumpHeight ? Vector3.Distance(from, to) : 1);
        return new StaticTarget(Vector3.Lerp(from, to, t) + new Vector3(0, height, 0));
    }
}
