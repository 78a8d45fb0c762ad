namespace Wendlow;

/// A count of a lifetime, with all its digits and a line on what it counts. Only the gallery shows it.
public sealed class AchievementItemView : EconomyItemView
{
    readonly Label _description = new() { Style = Fonts.Body, Grow = 1, Wrap = true };

    public AchievementItemView()
    {
        IconImage = new() { Size = new(96), DieCut = true, Solid = false };
        AmountText = new() { Style = Fonts.Heading };
        Children = [new Card { Children = [new Row(Gaps.M) { Align = Align.Center, Children = [IconImage, _description, AmountText] }] }];
    }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _description.Text = Terms.OrText(VisualConfig?.Description ?? "");
        AmountText!.Text = item.Amount.GetPrettyNumber();
    }
}
