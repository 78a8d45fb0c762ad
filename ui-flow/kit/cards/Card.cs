namespace Vistrel;

/// A sheet of thick card. What lies on it stands one below the other.
public class Card : Column
{
    const float Lip = 8;

    SKColor _tone = Hues.Paper;
    float _radius = Radii.Card;

    public Card(float gap = Gaps.S) : base(gap) => Padding = new(Gaps.M, Gaps.M, Gaps.M, Gaps.M + Lip);

    public SKColor Tone { get => _tone; set => Paint(ref _tone, value); }
    public float Radius { get => _radius; set => Paint(ref _radius, value); }

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(_tone, _radius, Lip).Draw(canvas, Area);
}
