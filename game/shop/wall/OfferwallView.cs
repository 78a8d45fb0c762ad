namespace Wendlow;

/// A page of sections that scrolls. It is off until its page is chosen.
public sealed class OfferwallView : View
{
    public OfferwallView(bool countsDown)
    {
        Active = false;
        if (countsDown)
        {
            TimerText = new() { ServerTime = false, I2Term = "Wall/NewIn" };
            ViewContainer.Add(new Row { Justify = Align.Center, Children = [new Chip(TimerText) { Tone = Hues.Night, Size = new(620, 60) }] });
        }
        Children = [new ScrollView { Content = ViewContainer }];
    }

    public TimerText? TimerText { get; }
    public Node2D ViewContainer { get; } = new Column(Gaps.M) { Padding = new(Gaps.L, Gaps.S, Gaps.L, Sizes.TabBar + Gaps.L) };
}
