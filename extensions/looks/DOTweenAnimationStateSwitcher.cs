namespace Olvix;

/// Plays a prepared motion from its start in the states that are true, and back to its start in the others.
public sealed class DOTweenAnimationStateSwitcher(TweenAnimation target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    public Ease PlayEase { get; init; } = Ease.InOutSine;
    public Ease RewindEase { get; init; } = Ease.InOutSine;

    protected override void SetState(bool fromValue, bool value)
    {
        target.Ease = value ? PlayEase : RewindEase;
        if (value)
            target.Restart();
        else
            target.PlayBackwards();
    }
}
