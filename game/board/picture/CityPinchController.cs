/*
 * Scales one picture between two limits, by exactly two touches or the wheel. `SetPinchObject`
 * comes first, as `Update` does nothing without a picture. `DefaultZoom` glides back to scale 1
 * and has the sliding controller under the same parent recentre the picture.
 */
namespace Wendlow;

/// Lets the player enlarge a flat picture of a city with two fingers or the wheel. It stands beside the controller that slides it.
/// The game's own board is zoomed by `BoardCamera`.
public sealed class CityPinchController : Node
{
    const float WheelStep = 0.1f, ReturnTime = 0.4f;

    float _origDist, _origScale;

    public float MinScale { get; init; } = 1;
    public float MaxScale { get; init; } = 2;

    public Node2D? PinchObject { get; private set; }

    public void SetPinchObject(Node2D pinchObject) => PinchObject = pinchObject;

    public void DefaultZoom()
    {
        // A picture already at scale 1 is not recentred either.
        if (PinchObject is not { } picture || Vector2.DistanceSquared(picture.Scale, Vector2.One) < 1e-10f)
            return;
        _ = new Tween(this, 0, 1, ReturnTime, share => picture.Scale = Vector2.Lerp(picture.Scale, Vector2.One, share), Ease.Linear);
        Parent?.Find<CityDragController>()?.AnimateToCenter();
    }

    internal void Pinch(Touch one, Touch other)
    {
        var distance = Vector2.Distance(one.Position, other.Position);
        if (one.Phase == TouchPhase.Began || other.Phase == TouchPhase.Began)
        {
            // Either finger's touch-down starts anew from the present scale. From 100 apart at
            // scale 1.2, spreading to 150 gives 150 / 100 * 1.2 = 1.8.
            _origDist = distance;
            _origScale = PinchObject!.Scale.X;
        }
        if (one.Phase == TouchPhase.Moved && other.Phase == TouchPhase.Moved)
            TryScale(distance / _origDist * _origScale);
    }

    protected override void Update()
    {
        if (PinchObject == null)
            return;
        if (Pointer.Touches is [var one, var other])
            Pinch(one, other);
        if (Pointer.Wheel != 0)
            TryScale(PinchObject.Scale.X + WheelStep * Pointer.Wheel);
    }

    void TryScale(float scale)
    {
        // A scale at or past a limit is dropped, not clamped: by default, 2.4 leaves the picture
        // as it was.
        if (scale > MinScale && scale < MaxScale)
            PinchObject!.Scale = new(scale);
    }
}
