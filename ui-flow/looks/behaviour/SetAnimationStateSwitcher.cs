namespace Vistrel;

/// Plays a clip when the view enters a state, fading over from the clip of the state before.
public sealed class SetAnimationStateSwitcher(Node target, params IReadOnlyList<Clip?> values) : StateSwitcherFeatureT<Clip?>(values)
{
    const float InstantFade = 0.2f;

    Clip? _played;

    protected override void SetState(Clip? fromValue, Clip? value) => Play(value, InstantFade);

    protected override Tween? AnimateState(Clip? fromValue, Clip? value, float duration, Ease ease, Node runner)
    {
        Play(value, duration);
        return null;
    }

    /// A hidden node comes back looking as the clip leaves it.
    void Play(Clip? clip, float fade)
    {
        if (target.Shown)
            target.CrossFade(clip, _played != null ? fade : 0, _played);
        else
            target.Sample(clip, clip?.Length ?? 0);
        _played = clip ?? _played;
    }
}
