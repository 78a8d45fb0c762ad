namespace Vistrel;

/// Puts several properties of a view into the same state, at once or moving.
public abstract class BaseStateSwitcher(IReadOnlyList<IStateSwitcherFeature> features)
{
    int _state;
    bool _hasBeenSet;
    Tween? _later;

    private protected int State { get => _state; init => _state = value; }

    /// Does nothing when the view shows the state already, unless `force` is set.
    private protected void Set(int state, bool force = false)
    {
        _later?.Stop();
        if (_hasBeenSet && state == _state && !force)
            return;
        foreach (var feature in features)
            feature.SetState(_state, state);
        _state = state;
        _hasBeenSet = true;
    }

    /// Switches at once when the runner cannot be seen.
    private protected void Animate(int state, Node? runner, bool force = false)
    {
        _later?.Stop();
        if (!_hasBeenSet)
            Set(_state);
        if (state == _state && !force)
            return;
        foreach (var feature in features)
            if (runner is { Shown: true })
                feature.AnimateState(_state, state, runner);
            else
                feature.SetState(_state, state);
        _state = state;
    }

    /// A change that comes meanwhile takes its place.
    private protected void AnimateLater(int state, Node runner, float delay)
    {
        _later?.Stop();
        _later = new(runner, 0, 1, 0, _ => Animate(state, runner), delay: delay);
    }
}
