namespace Vistrel;

/// Turns a node, in degrees.
public sealed class SetZRotationStateSwitcher(Node2D target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Angle, value => target.Angle = value, Calc.MixFree, values);
