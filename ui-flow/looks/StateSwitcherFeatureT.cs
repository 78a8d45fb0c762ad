namespace Vistrel;

/// Keeps a value for each state, and how long it takes to get there. A newer change ends the one that still runs.
public abstract class StateSwitcherFeatureT<TValue>(IReadOnlyList<TValue> values) : IStateSwitcherFeature
{
    Tween? _running;

    /// Seconds, for all states without their own.
    public float Duration { get; init; } = 0.3f;

    /// For all states without their own.
    public Ease AnimationCurve { get; init; } = Ease.Linear;

    /// Seconds by state; negative: `Duration`.
    public IReadOnlyList<float> Durations { get; init; } = [];

    /// By state, for those that have a duration of their own.
    public IReadOnlyList<Ease?> AnimationCurves { get; init; } = [];

    /// What every state shows when there are no values.
    public virtual TValue DefaultValue => default!;

    public void SetState(int fromState, int state)
    {
        _running?.Stop();
        SetState(ValueOf(fromState), ValueOf(state));
    }

    public void AnimateState(int fromState, int state, Node runner)
    {
        _running?.Stop();
        _running = AnimateState(ValueOf(fromState), ValueOf(state), GetDuration(state), GetAnimationCurve(state), runner);
    }

    public float GetDuration(int state) => OwnDuration(state) ?? Duration;

    public Ease GetAnimationCurve(int state) =>
        OwnDuration(state) == null ? AnimationCurve : AnimationCurves.ElementAtOrDefault(Known(state)) ?? AnimationCurve;

    protected abstract void SetState(TValue fromValue, TValue value);

    /// Whether a value that cannot be shown by halves need not wait until the time is over.
    protected virtual bool ShowsAtOnce(TValue value) => false;

    /// What cannot be shown by halves changes when the time is over. By then the state before is over, so the new value stands for both.
    protected virtual Tween? AnimateState(TValue fromValue, TValue value, float duration, Ease ease, Node runner) =>
        new(runner, 0, 1, 0, _ => SetState(value, value), delay: ShowsAtOnce(value) ? 0 : duration);

    /// A state beyond the values is like the last one.
    int Known(int state) => Math.Clamp(state, 0, Math.Max(0, values.Count - 1));

    float? OwnDuration(int state) => Known(state) < Durations.Count && Durations[Known(state)] is >= 0 and var seconds ? seconds : null;

    TValue ValueOf(int state) => values.Count == 0 ? DefaultValue : values[Known(state)];
}
