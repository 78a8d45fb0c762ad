namespace Olvix;

/// Turns its front to a camera, and stands upright in its picture.
public class LookAtCamera : Node3D
{
    static readonly Quaternion HalfTurn = Calc.Euler(new(0, 180, 0));

    public enum WorldUp
    {
        Forward = 0,
        Back = 1,
        Up = 2,
        Down = 3,
        Left = 4,
        Right = 5,
    }

    /// Only for those who ask `GetWorldUp`: facing the camera does not depend on it.
    public WorldUp UpSide { get; init; }

    /// The scene's own, unless another is set.
    public Camera? Camera { get; set; }

    public Vector3 GetWorldUp() => UpSide switch
    {
        WorldUp.Forward => Vector3.UnitZ,
        WorldUp.Back => -Vector3.UnitZ,
        WorldUp.Down => -Vector3.UnitY,
        WorldUp.Left => -Vector3.UnitX,
        WorldUp.Right => Vector3.UnitX,
        _ => Vector3.UnitY,
    };

    protected override void Start() => Camera ??= Camera.Main;

    protected override void LateUpdate()
    {
        if (Camera.IsAlive())
            WorldRotation = Camera.WorldRotation * HalfTurn;
    }
}
