namespace Wendlow;

/// A picture that comes on by a named motion.
public sealed class IntroCharacter : Image
{
    public const string Appear = "Appear";

    readonly Clip[] _clips;

    public IntroCharacter(Picture picture, float x, float y) : base(picture)
    {
        Solid = false;
        DieCut = true;
        Anchor = Anchor.Center;
        Offset = new(x, y);
        Size = new(150);
        _clips =
        [
            new Clip(Appear, 0.5f).Track(0, 0.4f, scale => Scale = new(scale), 0, 1, Ease.OutBack).Track(0, 0.5f, angle => Angle = angle, -30, 0, Ease.OutBack),
        ];
        Prepare(Appear);
    }

    Clip? Prepared { get; set; }

    /// It stands still at the beginning of this motion.
    public void Prepare(string animation)
    {
        Prepared = _clips.First(clip => clip.Name == animation);
        Alpha = 1;
        this.Sample(Prepared, 0);
    }

    public void Play() => this.Play(Prepared);
}
