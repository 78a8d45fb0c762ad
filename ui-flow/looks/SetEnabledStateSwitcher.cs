namespace Vistrel;

/// Shows or hides a node. It appears at once and disappears when the time is over.
public sealed class SetEnabledStateSwitcher(Node target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    public bool EnableImmediately { get; init; } = true;

    protected override void SetState(bool fromValue, bool value) => target.Active = value;

    protected override Tween? AnimateState(bool fromValue, bool value, float duration, Ease ease, Node runner)
    {
        if (!value || !EnableImmediately)
            return base.AnimateState(fromValue, value, duration, ease, runner);
        SetState(fromValue, value);
        return null;
    }
}
