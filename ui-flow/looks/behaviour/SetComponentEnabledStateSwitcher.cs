namespace Vistrel;

/// Lets a helper of a view work or rest: a move target, a group of tabs, an effect.
public sealed class SetComponentEnabledStateSwitcher(Node? target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        if (target.IsAlive())
            target.Active = value;
        else
            Log.Error("SetComponentEnabledStateSwitcher: Target is null");
    }
}
