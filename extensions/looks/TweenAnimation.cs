namespace Olvix;

/// A motion that a view prepares and plays when it wants. `show` gets 0 for its start and 1 for its end.
public sealed class TweenAnimation(Node owner, float seconds, Action<float> show)
{
    Tween? _playing;
    float _time;

    public Ease Ease { get; set; }

    public void Restart()
    {
        Place(0);
        PlayTo(1);
    }

    /// From wherever it is.
    public void PlayBackwards() => PlayTo(0);

    void PlayTo(float end)
    {
        _playing?.Stop();
        _playing = new(owner, _time, end, seconds * Math.Abs(end - _time), Place, Ease.Linear);
    }

    void Place(float time)
    {
        _time = time;
        show(Ease.At(time));
    }
}
