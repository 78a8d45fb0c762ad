namespace Vistrel;

/// Turns something in the scene, from the angles of the state before to those of the new one.
public sealed class SetRotationStateSwitcher(Node3D target, params IReadOnlyList<Vector3> values) : StateSwitcherFeatureT<Vector3>(values)
{
    protected override void SetState(Vector3 fromValue, Vector3 value) => target.Angles = value;

    protected override Tween? AnimateState(Vector3 fromValue, Vector3 value, float duration, Ease ease, Node runner)
    {
        var from = Calc.Euler(fromValue);
        var to = Calc.Euler(value);
        return new(runner, 0, 1, duration, t => target.Rotation = t >= 1 ? to : Quaternion.Slerp(from, to, ease.At(t)), Ease.Linear);
    }
}
