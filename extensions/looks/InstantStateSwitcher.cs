namespace Olvix;

/// Shows its new value at once, also while the other features of its view still move.
public class InstantStateSwitcher<TValue>(Action<TValue> write, IReadOnlyList<TValue> values) : StateSwitcherFeatureT<TValue>(values)
{
    protected override void SetState(TValue fromValue, TValue value) => write(value);

    protected override Tween? AnimateState(TValue fromValue, TValue value, float duration, Ease ease, Node runner)
    {
        write(value);
        return null;
    }
}
