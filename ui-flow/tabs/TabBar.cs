namespace Vistrel;

/// The places of the game along the lower edge. The chosen one stands up on a golden slab, which slides from place to place.
public sealed class TabBar : BottomBar
{
    const float Rise = 34, Side = 4;

    readonly Row _row = new() { Align = Align.Stretch, Padding = new(Gaps.S, 0), MaxWidth = 1400 };
    readonly ClickableItemViewPool<TabBarItem> _tabItems;
    float _markerLeft, _markerWidth;
    Tween? _sliding;
    bool _showing = true;

    public TabBar()
    {
        Children = [_row];
        _tabItems = new(_row, () => new TabBarItem());
        ShowAnimation = new Clip("Come", 0.25f).Track(0, 0.25f, Sink, 1, 0);
        HideAnimation = new Clip("Leave", 0.2f).Track(0, 0.2f, Sink, 0, 1);
    }

    public int ActiveTabIndex { get; private set; } = -1;

    public Clip? ShowAnimation { get; set; }
    public Clip? HideAnimation { get; set; }

    public void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab)
    {
        ActiveTabIndex = -1;
        _showing = true;
        this.Sample(HideAnimation, 0);
        _tabItems.SetForEach(tabControllers, (tab, item) =>
        {
            item.Init(tab?.Icon, tab?.Title ?? "", tab?.TabColor ?? default);
            item.MoveTarget = tab?.MoveTarget ?? new();
            item.NotificationItem.SetNotification(0);
            item.SetDividerVisible(true);
        });
        _tabItems.GetItemViews().LastOrDefault()?.SetDividerVisible(false);
        SetActiveTab(defaultTab, 0);
    }

    public void SetActiveTab(int tabIndex, float duration)
    {
        var items = _tabItems.GetItemViews();
        if (tabIndex == ActiveTabIndex || tabIndex < 0 || tabIndex >= items.Count)
            return;
        ActiveTabIndex = tabIndex;
        foreach (var (i, item) in items.Index())
        {
            item.SetSelected(i == tabIndex, duration);
            item.TouchesMarker = i == tabIndex - 1;
        }
        _sliding?.Stop();
        var left = _markerLeft;
        var width = _markerWidth;
        _sliding = new Tween(this, 0, 1, duration, way => MoveMarker(left, width, way), Ease.Linear);
    }

    /// The place that the player taps next; −1 when it is no longer there.
    public async Task<int> WaitForTabSwitch(CancellationToken token)
    {
        var tapped = await _tabItems.OnItemClickedAsync(token);
        return _tabItems.GetItemViews().ToList().IndexOf(tapped);
    }

    public NotificationItem NotificationForTab(int tabIndex) => _tabItems.GetItemViews()[tabIndex].NotificationItem;

    public TabBarItem GetTabButton(int i) => _tabItems.GetItemViews()[i];

    public Task Show() => Turn(showing: true, ShowAnimation);

    public Task Hide() => Turn(showing: false, HideAnimation);

    protected override void ArrangeChildren()
    {
        base.ArrangeChildren();
        if (_sliding is not { Running: true })
            MoveMarker(0, 0, 1);
    }

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        if (_markerWidth > 0)
            Surface.Slab(Hues.Gold, Radii.Card, 10).Draw(canvas, new(_markerLeft + Side, -Rise, _markerLeft + _markerWidth - Side, Area.Bottom - 14));
    }

    Task Turn(bool showing, Clip? clip)
    {
        if (showing == _showing)
            return Task.CompletedTask;
        _showing = showing;
        if (Shown)
            return this.Play(clip).Ended;
        this.Sample(clip, clip?.Length ?? 0);
        return Task.CompletedTask;
    }

    /// 0: the bar is in its place; 1: it is below the window's lower edge, with the marker.
    void Sink(float part) => Shift = new(0, -part * 2 * Sizes.TabBar);

    void MoveMarker(float fromLeft, float fromWidth, float way)
    {
        if (ActiveTabIndex < 0)
            return;
        var target = _tabItems.GetItemViews()[ActiveTabIndex];
        // An item's `Width` is that of the marker, which stands centred on it.
        _markerLeft = Calc.Mix(fromLeft, target.To(this, Vector2.Zero).X - (target.Width - target.Area.Width) / 2, way);
        _markerWidth = Calc.Mix(fromWidth, target.Width, way);
        Redraw();
    }
}
