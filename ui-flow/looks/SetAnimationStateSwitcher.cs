namespace Vistrel;

/// Plays a clip when the view enters a state, fading over from the clip of the state before.
public sealed class SetAnimationStateSwitcher(Node target, params IReadOnlyList<Clip?> values) : StateSwitcherFeatureT<Clip?>(values)
{
    const float InstantFade = 0.2f;

    protected override void SetState(Clip? fromValue, Clip? value) => Play(fromValue, value, InstantFade);

    protected override Tween? AnimateState(Clip? fromValue, Clip? value, float duration, Ease ease, Node runner)
    {
        Play(fromValue, value, duration);
        return null;
    }

    /// A hidden node comes back looking as the clip leaves it.
    void Play(Clip? before, Clip? clip, float fade)
    {
        if (target.Shown)
            target.CrossFade(before, clip, fade);
        else
            target.Sample(clip, clip?.Length ?? 0);
    }
}
