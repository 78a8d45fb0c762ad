namespace Wendlow;

/// A padlock that rattles, bursts open with a spark, and is gone.
public sealed class PadlockView : View
{
    readonly Image _lock = new(Picture.Shipped("locked")) { Solid = false, DieCut = true };
    readonly Particles _spark = new(Bursts.Firework with { Count = 30, Speed = (300, 800) }) { Anchor = Anchor.Center };
    readonly Clip _opening;

    public PadlockView()
    {
        Size = new(140);
        Children = [_lock, _spark];
        _opening = new Clip("Open", 0.6f)
            .Track(0, 0.3f, time => _lock.Angle = 12 * MathF.Sin(time), 0, 3 * MathF.Tau, Ease.Linear)
            .Track(0.3f, 0.6f, scale => _lock.Scale = new(scale), 1, 1.6f)
            .Track(0.3f, 0.6f, alpha => _lock.Alpha = alpha, 1, 0)
            .Call(0.3f, PlaySpark);
    }

    public void PlayOpenAnimation() => this.Play(_opening);

    public void PlaySpark() => _spark.Play();

    public void Shut() => this.Sample(_opening, 0);
}
