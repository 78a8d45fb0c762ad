namespace Olvix;

/// Takes over the place, turn and size of another node, axis by axis: a shadow that stays on the ground.
public sealed class TransformFollower : Node3D
{
    public Node3D? Target { get; set; }

    public bool FollowPosition { get; set; } = true;
    public Vector3 PositionOffset { get; set; }
    public bool FollowPositionX { get; set; } = true;
    public bool FollowPositionY { get; set; } = true;
    public bool FollowPositionZ { get; set; } = true;

    public bool FollowRotation { get; set; } = true;

    /// In degrees.
    public Vector3 RotationOffset { get; set; }
    public bool FollowRotationX { get; set; } = true;
    public bool FollowRotationY { get; set; } = true;
    public bool FollowRotationZ { get; set; } = true;

    public bool FollowScale { get; set; } = true;
    public Vector3 ScaleOffset { get; set; }
    public bool FollowScaleX { get; set; } = true;
    public bool FollowScaleY { get; set; } = true;
    public bool FollowScaleZ { get; set; } = true;

    public void UpdateValues()
    {
        if (!Target.IsAlive())
            return;
        if (FollowPosition)
            WorldPosition = Mix(WorldPosition, Target.WorldPosition + PositionOffset, FollowPositionX, FollowPositionY, FollowPositionZ);
        if (FollowRotation)
        {
            var followed = Calc.Angles(Target.WorldRotation) + RotationOffset;
            WorldRotation = Calc.Euler(Mix(Calc.Angles(WorldRotation), followed, FollowRotationX, FollowRotationY, FollowRotationZ));
        }
        if (FollowScale)
            Scale = Mix(Scale, Target.Scale + ScaleOffset, FollowScaleX, FollowScaleY, FollowScaleZ);
    }

    /// After the tweens that move the target, or it would lag by a frame.
    protected override void LateUpdate() => UpdateValues();

    static Vector3 Mix(Vector3 own, Vector3 followed, bool x, bool y, bool z) => new(x ? followed.X : own.X, y ? followed.Y : own.Y, z ? followed.Z : own.Z);
}
