namespace Vistrel;

/// Turns a node, in degrees. One in the scene keeps its tilt.
public sealed class SetZRotationStateSwitcher : AnimatedStateSwitcher<float>
{
    public SetZRotationStateSwitcher(Node2D target, params IReadOnlyList<float> values)
        : base(() => target.Angle, angle => target.Angle = angle, Calc.MixFree, values)
    {
    }

    public SetZRotationStateSwitcher(Node3D target, params IReadOnlyList<float> values)
        : base(() => target.Angles.Z, angle => target.Angles = target.Angles with { Z = angle }, Calc.MixFree, values)
    {
    }
}
