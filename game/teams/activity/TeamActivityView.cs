namespace Wendlow;

/// What a team is up to: its events, and the log with a switch for each kind of entry.
public sealed class TeamActivityView : View
{
    const float UpdateInterval = 0.1f;

    static readonly string[] Filters = ["TeamLogs/FilterTeam", "TeamLogs/FilterTravel", "TeamLogs/FilterMajor", "TeamLogs/FilterMinor"];

    readonly Grid _filters;

    public TeamActivityView(PrefabSource? eventButtons = null)
    {
        // The countdowns on the event buttons are wider than the buttons, so these stand well apart.
        var events = new Row(Gaps.L) { Justify = Align.Center };
        var empty = new Emptiness(Picture.Shipped("scroll"), Terms.Get("TeamLogs/Empty"), Terms.Get("TeamLogs/EmptyHint"));
        EventButtonItemViewPool = new(events, eventButtons);
        Toggles = [.. Filters.Select(_ => new AnimatedToggle { On = true })];
        LogsScrollerPool = new()
        {
            Anchor = Anchor.Fill,
            Padding = new(Gaps.S),
            Gap = Gaps.S,
            HasLogsStateChanger = new(new SetEnabledStateSwitcher(empty, true, false)),
        };
        _filters = new() { Gap = new(Gaps.S), Children = [.. Toggles.Zip(Filters, Filter)] };
        var filters = new Hollow { Children = [_filters] };
        var log = new Node2D { Grow = 1, Children = [LogsScrollerPool, empty] };
        var news = new Sides(Gaps.S, leftShare: 0.25f) { Grow = 1, Right = [log], Children = [filters, log] };
        ActivityContent = new Column(Gaps.S)
        {
            Anchor = Anchor.Fill,
            Padding = new(32, 0, 32, Gaps.L + Gaps.XS),
            Children = [events, new Card { Grow = 1, Children = [news] }],
        };
        Children = [ActivityContent];
    }

    /// For news of the team, journeys, great deeds and small ones, in this order.
    public IReadOnlyList<Toggle> Toggles { get; }

    public Node2D ActivityContent { get; }
    public TeamLogsScrollerPool LogsScrollerPool { get; }
    public ClickableMultiTypeItemViewPool<GameEventButtonItemView, FeatureContentTuple> EventButtonItemViewPool { get; }

    /// Called ten times a second while the view is on.
    public Action? UpdateFeatures { get; set; }
    public Action? UpdateOnEnable { get; set; }

    protected override void Appeared()
    {
        base.Appeared();
        Every(UpdateInterval, () => Guard.CallAll(UpdateFeatures));
        UpdateOnEnable?.Invoke();
    }

    protected override void FitWindow() => _filters.Columns = Canvas.Wide ? 2 : Filters.Length;

    static Column Filter(Toggle toggle, string term) =>
        new(Gaps.XS) { Grow = 1, Align = Align.Center, Children = [toggle, new Label { Text = Terms.Get(term), Style = Fonts.Small }] };
}
