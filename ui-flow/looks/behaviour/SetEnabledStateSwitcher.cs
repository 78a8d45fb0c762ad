namespace Vistrel;

/// Shows or hides a node when the time is over.
public sealed class SetEnabledStateSwitcher(Node? target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    /// What appears does not wait.
    public bool EnableImmediately { get; init; } = true;

    protected override void SetState(bool fromValue, bool value) => target?.Active = value;

    protected override bool ShowsAtOnce(bool value) => value && EnableImmediately;
}
