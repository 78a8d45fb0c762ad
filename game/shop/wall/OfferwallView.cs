namespace Wendlow;

/// A page of sections that scrolls. It is off until its page is chosen.
public sealed class OfferwallView : View
{
    public OfferwallView(bool countsDown)
    {
        Active = false;
        var content = new Column(Gaps.M) { Padding = new(Gaps.L, Gaps.S, Gaps.L, Sizes.TabBar + Gaps.L) };
        if (countsDown)
        {
            TimerText = new() { ServerTime = false, I2Term = "Wall/NewIn" };
            content.Add(new Row { Justify = Align.Center, Children = [new Chip(TimerText) { Tone = Hues.Night, Size = new(620, 60) }] });
        }
        content.Add(ViewContainer);
        Children = [new ScrollView { Content = content }];
    }

    public TimerText? TimerText { get; }
    public Node2D ViewContainer { get; } = new Grid
    {
        Gap = new(2 * Gaps.L, Gaps.M),
        Least = ShopTabView.LeastOfColumn,
        Most = ShopTabView.MostOfColumn,
        Centred = true,
    };
}
