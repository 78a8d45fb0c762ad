namespace Wendlow;

/// A recorded throw of one die: where it was after each step, until it lay still.
public sealed record DiceSimulation(int LandingSide, Vector3[] Positions, Quaternion[] Rotations)
{
    /// Seconds between two entries.
    public const float Step = 0.02f;

    public int LandingFrame => Positions.Length - 1;
}
