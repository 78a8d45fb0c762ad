namespace Wendlow;

/// A thing of the mock-up that wants to hear of presses.
public interface IClickableCollider
{
    void Clicked();
}

/// Hands a press to the foremost thing of the mock-up under the pointer. Its parent is the `FlatCamera`.
public sealed class RaycastHandler : Node
{
    FlatCamera? _camera;

    /// Only what stands in these can be hit.
    public IReadOnlyList<Node> ClickableLayers { get; init; } = [];

    protected override void Start() => _camera = FlatCamera.Of(this);

    protected override void Update()
    {
        if (_camera == null || !Pointer.WentDown)
            return;
        var point = _camera.ScreenToWorld(Pointer.Position) * Canvas.PerWorldUnit;
        var hit = ClickableLayers.SelectMany(layer => layer.FindAll<Node2D>(hidden: false)).LastOrDefault(it => it.Solid && it.Contains(new(point.X, point.Y)));
        (hit as IClickableCollider)?.Clicked();
    }
}
