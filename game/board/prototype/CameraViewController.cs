namespace Wendlow;

/// Lets something follow another thing sideways, as a camera follows sliding pages.
/// The home screen gives it a target, if the scene has a `CameraViewController`. The game's own scene has none.
public sealed class CameraViewController(Node3D follower) : Node
{
    Node? _target;

    public bool Inverted { get; set; }
    public float Multiplier { get; set; } = 1;
    public float Zoom { get; set; } = 1;
    public bool UpdatePosition { get; set; } = true;

    public void SetTargetTransform(Node? target) => _target = target;

    protected override void Update()
    {
        if (!UpdatePosition || _target == null)
            return;
        var x = _target is Node2D flat ? flat.Corners().Average(corner => corner.X) / Canvas.PerWorldUnit : _target.WorldPosition.X;
        follower.Position = new((Inverted ? -x : x) * Zoom * Multiplier, 0, 0);
    }
}
