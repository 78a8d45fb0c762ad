namespace Wendlow;

/// What banners are printed on: a picture with a title, over a line for the goods and the button.
public sealed class BannerCard : Node2D
{
    /// Its title, and the line with goods and price, need so much.
    public const float LeastWidth = 800;

    const float PictureHeight = 270, LineHeight = 150;

    static readonly Vector2[][] Places = [[new(0, 0)], [new(-56, 14), new(56, -14)], [new(0, 40), new(-72, -30), new(72, -30)]];

    readonly Hollow _ground;
    readonly Image[] _icons;

    /// `heap` is how often the picture of the goods stands there, up to three times.
    public BannerCard(int heap, params Node[] line)
    {
        _icons = [.. heap == 0 ? [] : Places[heap - 1].Select(place =>
            new Image { DieCut = true, Solid = false, Anchor = Anchor.Center, Offset = place, Size = new(230 - 28 * heap) })];
        var rays = new Rays { Anchor = Anchor.Center, Size = new(PictureHeight), Tone = SKColors.White };
        var goods = new Node2D { Width = 330, Height = PictureHeight, Active = heap > 0, Children = [rays, .. _icons] };
        var front = new Row(Gaps.S) { Padding = new(Gaps.M, 0, Gaps.S, 0), Children = [Title, goods] };
        Picture = new() { Height = PictureHeight, Children = [front] };
        _ground = new() { Padding = Gaps.XS, Children = [Picture] };
        Add(new Card
        {
            // Room for its shadow, and between two banners while they turn.
            Margins = new(Gaps.XS, Gaps.XS, Gaps.XS, Gaps.M),
            Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M),
            Children = [_ground, new Row(Gaps.M) { Height = LineHeight, Padding = new(0, 0, Gaps.XS, 0), Children = [.. line] }],
        });
    }

    public BigHeaderText Title { get; } = new(size: 72) { Grow = 1, Align = Align.Center, Wrap = true, MaxLines = 2, AutoSize = (44, 72) };
    public Node2D Picture { get; }

    public SKColor Tone { set => _ground.Tone = value.Pale(0.45f); }

    public Picture? Icon
    {
        set
        {
            foreach (var icon in _icons)
                icon.Picture = value;
        }
    }
}
