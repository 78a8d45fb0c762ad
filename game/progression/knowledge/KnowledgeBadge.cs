namespace Wendlow;

/// Shows how well somebody knows a city: a medal with a star for each level.
public sealed class KnowledgeBadge : Node2D
{
    public static readonly IReadOnlyList<SKColor> Tones = [Hues.Common, Hues.Rare, Hues.Epic, Hues.Legendary];

    readonly Image _cap = new(Icons.Knowledge) { DieCut = true, Solid = false, Anchor = Anchor.Center };
    int _level;

    public KnowledgeBadge()
    {
        Size = new(440);
        Children = [_cap];
    }

    /// 0 to 3.
    public int Level { get => _level; set => Paint(ref _level, Math.Clamp(value, 0, Tones.Count - 1)); }

    /// From the level before to this one: the medal turns over and comes back in its new colour.
    public Clip Rise(int level) => new Clip($"Knowledge_LVL_{level}", 0.7f)
        .Track(0, 0.2f, Narrow, 1, 0, Ease.InSine)
        .Track(0.2f, 0.2f, shown => Level = (int)shown, level - 1, level)
        .Track(0.2f, 0.7f, Narrow, 0, 1, Ease.OutBack);

    protected override void Resized()
    {
        _cap.Size = new(Area.Width * 0.58f);
        _cap.Offset = new(0, Area.Width * 0.07f);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var x = Area.MidX;
        var y = Area.MidY;
        var size = Area.Width;
        var tone = Tones[_level];
        canvas.Disc(x, y + size * 0.035f, size / 2, tone.Deep());
        canvas.Disc(x, y, size / 2, tone);
        canvas.Disc(x, y, size * 0.42f, SKColors.White);
        canvas.Disc(x, y, size * 0.39f, tone.Pale(0.6f));
    }

    /// The stars hang over the lower edge.
    protected override void DrawOver(SKCanvas canvas)
    {
        for (var star = 0; star < Tones.Count - 1; star++)
        {
            var (sin, cos) = MathF.SinCos((star - 1) * 0.5f);
            var x = Area.MidX + sin * Area.Width * 0.45f;
            var y = Area.MidY + cos * Area.Width * 0.45f;
            canvas.Star(x, y, Area.Width * 0.105f, SKColors.White);
            canvas.Star(x, y, Area.Width * 0.08f, star < _level ? Hues.Gold : Hues.Off);
        }
    }

    void Narrow(float width) => Scale = new(width, 1);
}
