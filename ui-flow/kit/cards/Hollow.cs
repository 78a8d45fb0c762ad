namespace Vistrel;

/// A hollow punched into paper, for slots and quiet groups.
public class Hollow : Column
{
    SKColor _tone = Hues.Sand;
    float _radius = Radii.Cell;

    public Hollow(float gap = Gaps.S) : base(gap) => Padding = Gaps.S;

    public SKColor Tone { get => _tone; set => Paint(ref _tone, value); }
    public float Radius { get => _radius; set => Paint(ref _radius, value); }

    protected override void Draw(SKCanvas canvas) => Surface.Hollow(_tone, _radius).Draw(canvas, Area);
}
