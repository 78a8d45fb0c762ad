namespace Wendlow;

/// The page of a pass: title, time and the way to the next reward, a list that runs down to the lower edge, and a paper foot over its end.
public sealed class PassPage : Node2D
{
    public const float Edge = 32, FootHeight = 204;

    const float TitleTop = Sizes.Balances, ListTop = TitleTop + 300;

    readonly Node2D _list, _luggage;
    readonly Card _progress;
    readonly Chip _time;
    readonly Label _caption = new() { Style = Fonts.Label, Grow = 1 };

    /// `luggage` stands over the title where there is room.
    public PassPage(Node2D list, PassLuggage luggage)
    {
        _list = list;
        _luggage = luggage;
        _time = new(TimerText) { Tone = Hues.Night, Height = 52, Active = false };
        var way = new Column(Gaps.XS) { Grow = 1, Children = [new Row(Gaps.S) { Children = [_caption, _time] }, ProgressBar] };
        _progress = new()
        {
            Anchor = Anchor.FillTop,
            Solid = true,
            Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.M + Gaps.XS),
            Children = [new Row(Gaps.M) { Children = [Icon, way, NextDisc] }],
        };
        var foot = new BottomBar { Height = FootHeight, Children = [FootRow] };
        Children = [new Table { Children = [Backdrop, list, luggage, Ribbon, _progress, foot, InfoButton, CloseButton] }];
    }

    /// Between the table and everything else, for a season's own pictures.
    public Node2D Backdrop { get; } = new() { Touchable = false };

    public Ribbon Ribbon { get; } = new() { Tone = Hues.Event, Pivot = new(0.5f, 1) };
    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Edge, -28) };
    public MarkButton InfoButton { get; } = new(Mark.Help) { Anchor = Anchor.TopLeft, Offset = new(Edge, -TitleTop - Gaps.S) };
    public TimerText TimerText { get; } = new() { I2Term = "Offer/EndsIn" };
    public Image Icon { get; } = new(Icons.TravelPass) { DieCut = true, Solid = false, Size = new(104) };
    public Bar ProgressBar { get; } = new() { Height = 44 };
    public NumberDisc NextDisc { get; } = new();
    public Row FootRow { get; } = new(Gaps.M) { Anchor = Anchor.FillTop, Height = Sizes.Button, Margins = new(Edge, 0), Offset = new(0, -Gaps.L) };

    /// In a wide window the list stands beside its title, as high as the page, and in the widest ones both are broader.
    protected override void FitWindow()
    {
        // Clear of the counters in the corner, also where that makes the list narrower.
        const float BesideClose = 140, BesideCounters = 730, ShareOfPage = 0.42f;
        var breadth = Math.Max(Canvas.Width, ShareOfPage * Canvas.Page.X);
        var left = Canvas.Wide ? Math.Max(BesideCounters, Canvas.Page.X - breadth - BesideClose) : Canvas.Page.X;
        var top = Canvas.Wide ? (Canvas.Page.Y - FootHeight) / 2 + 110 : TitleTop;
        _list.Margins = Canvas.Wide ? new(left, Gaps.M, BesideClose, 0) : new(0, ListTop, 0, 0);
        _progress.MaxWidth = breadth - 2 * Edge;
        _progress.Margins = new(Edge, 0, Canvas.Page.X - left + Edge, 0);
        _progress.Offset = new(0, -top - 132);
        // In a window that is hardly wider than high there is room for the time alone.
        _caption.Active = left > 900;
        Ribbon.Anchor = Anchor.At(left / 2 / Canvas.Page.X, 1);
        Ribbon.Offset = new(0, -top);
        _luggage.Active = Canvas.Wide;
        _luggage.Anchor = Ribbon.Anchor;
        _luggage.Offset = new(0, -top);
        _luggage.Scale = new(Math.Min(1, left / 900));
        // An upright window may be broader than the page.
        Backdrop.Margins = new((Canvas.Page.X - Canvas.WindowWidth / Canvas.Closeup) / 2, 0);
    }

    /// Turns the list from everywhere on the page.
    protected override void Wheel(PointerEvent e) => _list.Find<ScrollView>()?.Turn(e);

    public void CountDown(IFeature? feature) => _time.Active = TimerText.CountDown(feature);

    /// A full bar means that the pass is finished.
    public void ShowProgress(int current, int goal)
    {
        _caption.Text = Terms.Get(current < goal ? "Pass/NextReward" : "Pass/Finished");
        ProgressBar.Value = goal > 0 ? (float)current / goal : 0;
        ProgressBar.Text = $"{current}/{goal}";
    }
}
