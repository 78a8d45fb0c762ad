namespace Olvix;

/// Base of the features that show their new value at once, also while the others of their view still move.
public abstract class InstantStateSwitcher<TValue>(Action<TValue> write, IReadOnlyList<TValue> values) : StateSwitcherFeatureT<TValue>(values)
{
    protected override void SetState(TValue fromValue, TValue value) => write(value);

    protected override Tween? AnimateState(TValue fromValue, TValue value, float duration, Ease ease, Node runner)
    {
        write(value);
        return null;
    }
}
