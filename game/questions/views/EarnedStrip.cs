/*
 * Shows a row of rewards and, beside it, the knowledge gained. `Reward` only builds a view for one
 * reward; the caller puts it into `Rewards`, which `Show` leaves as it is.
 */
namespace Wendlow;

/// What a right answer has brought: cash, and knowledge of the city.
sealed class EarnedStrip : Node2D
{
    readonly Label _knowledge = Amount();
    readonly Row _learned;

    public EarnedStrip()
    {
        Height = 104;
        _learned = Line(Icon(Icons.Knowledge), _knowledge);
        Children = [new Row(Gaps.L) { Padding = new(Gaps.L, 0), Align = Align.Center, Children = [Rewards, _learned] }];
    }

    public Row Rewards { get; } = new(Gaps.L);

    protected override bool Snug => true;

    public static EconomyItemQuantityView Reward(ItemVisualsHandle visuals)
    {
        // The same icon and label are given to the view twice: as the parts it fills, and as the
        // children that are seen.
        var icon = Icon(null);
        var amount = Amount();
        return new() { VisualsHandle = visuals, IconImage = icon, AmountText = amount, AmountFormat = "{1}{0}", Children = [Line(icon, amount)] };
    }

    public void Show(int knowledge)
    {
        // With no knowledge gained, its icon and number both go, and the cash stands alone.
        _learned.Active = knowledge > 0;
        _knowledge.Text = $"+{knowledge.GetPrettyNumber()}";
        Active = true;
        Scale = new(0.6f);
        this.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Night, 40, 0).Draw(canvas, Area);

    static Image Icon(Picture? picture) => new(picture) { DieCut = true, Solid = false, Size = new(74) };

    static Label Amount() => new() { Style = Fonts.Heading.In(SKColors.White) };

    static Row Line(Image icon, Label amount) => new(Gaps.S) { Align = Align.Center, Children = [icon, amount] };
}
