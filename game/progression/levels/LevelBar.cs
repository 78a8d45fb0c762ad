namespace Wendlow;

/// How far it is to the next level.
public sealed class LevelBar : Node2D
{
    readonly Label _text = new() { Style = Fonts.Label };
    readonly Bar _bar = new() { Height = 40 };

    public LevelBar()
    {
        Height = 148;
        Children =
        [
            new Card
            {
                Children =
                [
                    new Row(Gaps.M)
                    {
                        Align = Align.Center,
                        Grow = 1,
                        Children = [new Image(Picture.Shipped("glowing-star")) { Size = new(100), DieCut = true, Solid = false },
                            new Column(Gaps.XS) { Grow = 1, Children = [_text, _bar] }],
                    },
                ],
            },
        ];
    }

    public void Init(TieredCurrencyItemConfig levels, float points)
    {
        var (progress, span) = levels.TierProgress(points);
        _bar.Value = progress / span;
        _text.Text = levels.MaxTierReached(points)
            ? Terms.Get("Levels/All")
            : Terms.Format("Levels/ToNext", ((int)progress).GetPrettyNumber(), ((int)span).GetPrettyNumber(), levels.CurrentTierIndex(points) + 1);
    }
}
