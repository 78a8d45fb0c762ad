namespace Wendlow;

/// Tells the mock-up of swipes up and down. Its parent is the `FlatCamera`.
public sealed class SwipeHandler : Node
{
    FlatCamera? _camera;
    float _startY;

    /// In world units.
    public float MinimumSwipeDistance { get; init; } = 1;

    public event Action? OnSwipeUp, OnSwipeDown;

    protected override void Start() => _camera = FlatCamera.Of(this);

    protected override void Update()
    {
        if (_camera?.ScreenToWorld(Pointer.Position).Y is not { } y)
            return;
        if (Pointer.WentDown)
            _startY = y;
        if (Pointer.WentUp && Math.Abs(y - _startY) > MinimumSwipeDistance)
            (y > _startY ? OnSwipeUp : OnSwipeDown)?.Invoke();
    }
}
