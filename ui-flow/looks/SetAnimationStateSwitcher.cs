namespace Vistrel;

/// Plays a clip when the view enters a state.
public sealed class SetAnimationStateSwitcher(Node target, params IReadOnlyList<Clip?> values) : StateSwitcherFeatureT<Clip?>(values)
{
    protected override void SetState(Clip? fromValue, Clip? value)
    {
        if (target.Shown)
            target.Play(value);
    }

    protected override Tween? AnimateState(Clip? fromValue, Clip? value, float duration, Ease ease, Node runner)
    {
        SetState(fromValue, value);
        return null;
    }
}
