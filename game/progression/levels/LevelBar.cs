namespace Wendlow;

/// How far it is to the next level.
public sealed class LevelBar : EconomyItemView
{
    readonly Label _text = new() { Style = Fonts.Label };
    readonly Bar _bar = new() { Height = 40 };

    public LevelBar()
    {
        Height = 148;
        Glow.Add(new Sketch((canvas, area) => canvas.Box(SKRect.Inflate(area, 6, 6), area.MidY + 6, Hues.Paper)));
        var star = new Image(Picture.Shipped("glowing-star")) { Size = new(100), DieCut = true, Solid = false };
        var way = new Column(Gaps.XS) { Grow = 1, Children = [_text, new Node2D { Children = [Glow, _bar] }] };
        Children = [new Card { Children = [new Row(Gaps.M) { Align = Align.Center, Grow = 1, Children = [star, way] }] }];
    }

    public TieredCurrencyItemConfig Levels { get; set; } = null!;
    public UIEffect Glow { get; } = new() { Color = Hues.Gold.Pale(0.4f) };

    protected override void SetAmountText(int amount)
    {
        var (progress, span) = Levels.TierProgress(amount);
        var next = Levels.CurrentTierIndex(amount);
        _bar.Value = span > 0 ? progress / span : 0;
        _text.Text = Levels.MaxTierReached(amount)
            ? Terms.Get("Levels/All")
            : Terms.Format(next == 0 ? "Levels/ToFirst" : "Levels/ToNext", ((int)(span - progress)).GetPrettyNumber(), next + 1);
    }
}
