namespace Vistrel;

/// A property that moves from where it is now to the value of the new state.
public class AnimatedStateSwitcher<TValue>(Func<TValue> read, Action<TValue> write, Func<TValue, TValue, float, TValue> mix, IReadOnlyList<TValue> values)
    : StateSwitcherFeatureT<TValue>(values)
{
    protected override void SetState(TValue fromValue, TValue value) => write(value);

    protected override Tween? AnimateState(TValue fromValue, TValue value, float duration, Ease ease, Node runner)
    {
        var start = read();
        // The end is met exactly, also by a curve that leads elsewhere.
        return new(runner, 0, 1, duration, t => write(t >= 1 ? value : mix(start, value, ease.At(t))), Ease.Linear);
    }
}
