namespace Vistrel;

/// A way that is bent because it takes its time differently across, upwards and into the depth.
public sealed class CurveMoveTweener : IMoveTweener
{
    static readonly Ease Soft = new Curve(new(0, 0), new(1, 1));

    public Ease MoveXCurve { get; init; } = Soft;
    public Ease MoveYCurve { get; init; } = Soft;
    public Ease MoveZCurve { get; init; } = Ease.Linear;

    public IMoveTarget Tween(IMoveTarget fromTarget, IMoveTarget toTarget, float t) =>
        new StaticTarget(Vector3.Lerp(fromTarget.Position, toTarget.Position, new Vector3(MoveXCurve.At(t), MoveYCurve.At(t), MoveZCurve.At(t))));
}
