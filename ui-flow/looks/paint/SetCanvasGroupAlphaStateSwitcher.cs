namespace Vistrel;

/// Fades a node with all that lies on it. What fades out cannot be touched from the first moment on.
public sealed class SetCanvasGroupAlphaStateSwitcher(Node2D target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Alpha, alpha => target.Alpha = alpha, Calc.Mix, values)
{
    protected override void SetState(float fromValue, float value)
    {
        base.SetState(fromValue, value);
        Touch(value);
    }

    protected override Tween? AnimateState(float fromValue, float value, float duration, Ease ease, Node runner)
    {
        var fading = base.AnimateState(fromValue, value, duration, ease, runner);
        Touch(value);
        return fading;
    }

    void Touch(float alpha) => target.Interactive = target.Touchable = alpha > 0;
}
