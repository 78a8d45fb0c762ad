namespace Wendlow;

/// The places of the game side by side, and the bar along the lower edge that leads to them.
public sealed class HomeView : AnimationView, ITabContainerView
{
    const float TabSwitchDuration = 0.2f;

    /// The pages themselves take the finger, or leave it to the board.
    readonly Pager _pager = new() { Solid = false };
    readonly TabBar _tabBar = new();

    /// In a wide window the table of a page goes on to both edges.
    readonly Table _wideTable = new() { Alpha = 0 };
    int _boardPage;

    public HomeView()
    {
        Children = [_wideTable, _pager, _tabBar, SettingsButton];
        ShowClip = new Clip("Come", 0.25f).Track(0, 0.25f, Withdraw, 1, 0);
        HideClip = new Clip("Leave", 0.2f).Track(0, 0.2f, Withdraw, 0, 1);
    }

    public ToolButton SettingsButton { get; } = new(Picture.Shipped("gear"), Hues.Paper) { Anchor = Anchor.TopRight, Offset = new(-32, -32), Size = new(84) };

    public void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab)
    {
        if (_pager.Pages.Count != tabControllers.Count)
            _pager.Pages = [.. tabControllers.Select(_ => new Node2D())];
        foreach (var (i, tab) in tabControllers.Index())
            tab?.SetContainer(_pager.Pages[i]);
        _tabBar.Init(tabControllers, defaultTab);
        _pager.GoTo(defaultTab, 0);
        _boardPage = defaultTab;
    }

    public NotificationItem NotificationForTab(int tabIndex) => _tabBar.NotificationForTab(tabIndex);

    public Task<int> WaitForTabSwitch(CancellationToken token) =>
        Tasks.Next<int>(listener => _pager.Changed += listener, listener => _pager.Changed -= listener, token);

    public Task<int> WaitForAnimatedTabSwitch(CancellationToken token) => _tabBar.WaitForTabSwitch(token);

    public Task MoveToTab(int tabIndex, CancellationToken token, bool animateScrollView)
    {
        tabIndex = Math.Clamp(tabIndex, 0, _pager.Pages.Count - 1);
        // After a swipe the pages are on their way already.
        if (animateScrollView || _pager.Page != tabIndex)
            _pager.GoTo(tabIndex, animateScrollView ? 0.3f : 0);
        _tabBar.SetActiveTab(tabIndex, TabSwitchDuration);
        return Task.CompletedTask;
    }

    public void SetScrollEnabled(bool enabled) => _pager.Enabled = enabled;

    public override Task Show(CancellationToken token)
    {
        var shown = base.Show(token);
        _tabBar.Show().Forget();
        return shown;
    }

    public override Task Hide(CancellationToken token)
    {
        _tabBar.Hide().Forget();
        return base.Hide(token);
    }

    protected override void LateUpdate() =>
        _wideTable.Alpha = Canvas.WindowWidth > Canvas.Width + 1 ? Math.Min(1, Math.Abs(_pager.Place - _boardPage)) * _pager.Alpha : 0;

    /// Makes room for the board: 1 leaves nothing in front of it.
    void Withdraw(float part)
    {
        SettingsButton.Shift = new(0, part * 2 * Sizes.TabBar);
        _pager.Alpha = 1 - part;
    }
}
