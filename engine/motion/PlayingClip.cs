namespace Engine;

/// A clip that plays on a node. It stops where it is when the node is hidden.
sealed class PlayingClip : Tween
{
    readonly float _fade;
    (Action<float> Set, float Value)[] _fadingFrom;
    float _at = -1;
    int _round;

    public PlayingClip(Node owner, Clip clip, Clip? before = null, float fade = 0) : base(owner, Clock.Game)
    {
        Clip = clip;
        _fade = Math.Min(fade, clip.Length);
        _fadingFrom = _fade > 0 ? before?.LeftFor(clip) ?? [] : [];
        // At once, or what appears with the clip would show its old look for a frame.
        clip.Apply(0);
        FadeOver(0);
        Begin();
    }

    public Clip Clip { get; }

    internal override bool Abandoned => Owner is not { Alive: true, Shown: true };

    private protected override double Seconds => Clip.Length;

    private protected override void Write(int round, float part)
    {
        var time = part * Clip.Length;
        if (round != _round && !GoesBack)
        {
            Clip.GoOn(_at, Clip.Length);
            Clip.Apply(0);
            _at = -1;
        }
        _round = round;
        if (time < _at)
            Clip.Apply(time);
        else
            Clip.GoOn(_at, time);
        _at = time;
        FadeOver(time);
    }

    void FadeOver(float time)
    {
        foreach (var (set, from) in _fadingFrom)
            set(Calc.Mix(from, Clip.ValueAt(set, time), time / _fade));
        if (time >= _fade)
            _fadingFrom = [];
    }
}
