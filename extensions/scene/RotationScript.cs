namespace Olvix;

/// Spins round its own upright axis with all that it carries.
public sealed class RotationScript : Node3D
{
    const float DegreesASecond = 90;

    protected override void Update() => Rotation = Quaternion.Normalize(Rotation * Calc.Euler(new(0, DegreesASecond * Game.Delta, 0)));
}
