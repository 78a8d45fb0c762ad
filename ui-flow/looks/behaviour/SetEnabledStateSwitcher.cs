namespace Vistrel;

/// Shows a node at once, and hides it when the time is over, as `StateSwitcherFeatures` does; here the showing can wait as well.
public sealed class SetEnabledStateSwitcher(Node? target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    /// Off: what appears waits until the time is over, too.
    public bool EnableImmediately { get; init; } = true;

    protected override void SetState(bool fromValue, bool value) => target?.Active = value;

    protected override bool ShowsAtOnce(bool value) => value && EnableImmediately;
}
