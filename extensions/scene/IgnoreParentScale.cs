namespace Olvix;

/// Keeps its size while its parent grows or shrinks.
public sealed class IgnoreParentScale : Node3D
{
    public float TargetScale { get; set; } = 1;

    protected override void LateUpdate()
    {
        if (Parent is Node3D { Scale.X: not 0 and var scale })
            Scale = new(TargetScale / scale);
    }
}
