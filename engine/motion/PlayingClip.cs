namespace Engine;

/// A clip that plays on a node. It stops where it is when the node is hidden.
sealed class PlayingClip : Tween
{
    float _at = -1;
    int _round;

    public PlayingClip(Node owner, Clip clip) : base(owner, Clock.Game)
    {
        Clip = clip;
        // At once, or what appears with the clip would show its old look for a frame.
        clip.Apply(0);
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
    }
}
