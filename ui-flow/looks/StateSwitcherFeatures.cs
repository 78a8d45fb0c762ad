namespace Vistrel;

/// Shows a node at once, and hides it when the time is over: so it can fade or shrink meanwhile. Prefer `SetEnabledStateSwitcher`, which can also wait.
public sealed class StateSwitcherFeatures(Node target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value) => target.Active = value;

    protected override bool ShowsAtOnce(bool value) => value;
}
