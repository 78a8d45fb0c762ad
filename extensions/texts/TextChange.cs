namespace Olvix;

/// A text that changes while it is larger than usual.
sealed class TextChange
{
    const float ShrinkingSeconds = 0.2f;

    readonly Vector2 _size;
    readonly Timeline _motion;
    Action? _onComplete;

    /// `size` is that of the text at rest.
    public TextChange(Label label, Vector2 size, Tween growing, Tween rewriting, Action? onComplete)
    {
        _size = size;
        _onComplete = onComplete;
        _motion = new Timeline(label)
            .Then(growing)
            .Then(rewriting)
            .Then(label.ScaleTo(_size, ShrinkingSeconds, Ease.InOutSine))
            .Then(Complete);
    }

    /// Another change is on its way: whoever waits for this one goes on. Returns the size at rest, or null when it had got there.
    public Vector2? GiveWay()
    {
        if (!_motion.Running)
            return null;
        _motion.Stop();
        Complete();
        return _size;
    }

    void Complete()
    {
        var onComplete = _onComplete;
        _onComplete = null;
        Guard.CallAll(onComplete);
    }
}
