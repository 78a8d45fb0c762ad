namespace Wendlow;

/// A recorded throw of one die: where it was after each step, up to `LandingFrame`, in which it lay still. Copies share the arrays.
public record struct DiceSimulation(Vector3[] Positions, Quaternion[] Rotations, Vector3[] DiceSideNormals)
{
    /// Seconds between two entries.
    public const float Step = 0.02f;

    /// Which of the normals points up in the end.
    public int LandingSide { get; set; }
    public int LandingFrame { get; set; }

    /// 0 is the cube, and there is no other.
    public int Shape { get; set; }
}
