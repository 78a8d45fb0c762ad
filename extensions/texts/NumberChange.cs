namespace Olvix;

/// A number that counts while its text is larger than usual.
sealed class NumberChange
{
    const float Growth = 1.4f, GrowingSeconds = 0.2f, Rest = 0.05f, SecondsEach = 0.15f;

    readonly Vector2 _size;
    readonly Timeline _motion;
    Action? _onComplete;

    /// `size` is that of the text at rest.
    public NumberChange(Label label, Vector2 size, Func<int, string> write, int from, int to, Action? onComplete)
    {
        _size = size;
        _onComplete = onComplete;
        var counting = Math.Clamp(Math.Abs((long)to - from) * SecondsEach, 0.3f, 1.5f);
        _motion = new Timeline(label)
            .Then(label.ScaleTo(_size * Growth, GrowingSeconds, Ease.InOutSine))
            .Rest(Rest)
            .Then(label.CountTo(from, to, counting, number => label.Text = write((int)number), Ease.OutSine))
            .Then(label.ScaleTo(_size, GrowingSeconds, Ease.InOutSine));
        _motion.Then(Complete);
    }

    /// Another number is on its way: whoever waits for this one goes on. Null when it had come to rest.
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
        Guard.CallAll(_onComplete);
        _onComplete = null;
    }
}
