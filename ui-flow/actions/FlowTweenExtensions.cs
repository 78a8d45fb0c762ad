namespace Vistrel;

public static class FlowTweenExtensions
{
    /// Waits for the tween; a tap, or the skip of the section round it, takes it to its end at once.
    public static Task FlowSkippable(this Tween? tween, CancellationToken token = default, Action? onSkip = null, Action? onSkipComplete = null) =>
        tween == null ? Task.CompletedTask : Flow.SkippableWithCurrentGate(token, () =>
        {
            tween.Resume();
            return tween.Ended;
        }, () =>
        {
            Guard.Call(tween.Finish);
            onSkip?.Invoke();
        }, onSkipComplete);
}
