namespace Olvix;

/// A large check mark for something that is done. It pops up and collapses into an orb of light.
public sealed class AnimatedCheckmark : View
{
    const float Length = 1.1f, Collapse = 0.8f;

    readonly CheckMark _mark = new() { Size = new(float.NaN) };
    readonly Particles _power = new(Bursts.Firework) { Anchor = Anchor.Center };
    readonly Clip _showAndCollapse;

    public AnimatedCheckmark()
    {
        Anchor = Anchor.Center;
        Size = new(240);
        Children = [_mark, _power];
        _showAndCollapse = new Clip("ShowAndCollapse", Length)
            .Track(0, 0.3f, scale => _mark.Scale = new(scale), 0, 1, Ease.OutBack)
            .Track(Collapse, Length, scale => _mark.Scale = new(scale), 1, 0, Ease.InBack)
            .Call(Collapse + 0.2f, PlayPowerParticle);
        _showAndCollapse.Apply(0);
    }

    public Task ShowAndCollapseIntoAnOrbOfPower()
    {
        this.Play(_showAndCollapse);
        return Game.Seconds(Length);
    }

    public void PlayPowerParticle() => _power.Play();
}
