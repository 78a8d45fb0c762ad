/*
 * Opens, closes and refreshes a tab. SetActiveTab settles the selection, marks the buttons, moves
 * the tab area below the right line, binds the items and starts the animation. RefreshContent
 * keeps the selection and the scroll position and updates just the views and the height. Both
 * equip the items before touching their views and end in AnimateTabArea. They share _selectedTab,
 * where -1 stands for no tab.
 */
namespace Vistrel;

/// The chosen tab: its items unfold below its line.
partial class DevMenuView
{
    const float TabSeconds = 0.2f, TabContentPadding = Gaps.M;

    /// What the tab leaves of the window, so that its line and the next stay in sight.
    const float RoomForLines = 340;

    /// The default content comes before the lines.
    const int FirstLine = 1;

    readonly Column _tabContent = new(Gaps.S) { Padding = new(0, Gaps.S, 0, 0) };
    readonly ScrollView _tabScrollRect = new() { Height = 0, Pivot = new(0.5f, 1) };
    int _selectedTab = -1;
    Tween? _tabAnimation;

    DevMenuTabData? SelectedTab => _tabData.ElementAtOrDefault(_selectedTab);
    int SelectedLineNumber => Math.Max(0, _selectedTab) / MaxTabsPerLine;

    /// Choosing the chosen tab, or none, closes it.
    public void SetActiveTab(DevMenuTabData? tabData)
    {
        var index = tabData == null ? -1 : _tabData.IndexOf(tabData);
        _selectedTab = index == _selectedTab ? -1 : index;
        var lines = _tabPool.GetItemViews();
        for (var i = 0; i < lines.Count; i++)
            ((DevMenuTabLine)lines[i]).SetActiveTab(i == SelectedLineNumber && _selectedTab >= 0 ? _selectedTab % MaxTabsPerLine : -1);
        _tabScrollRect.MoveToIndex(FirstLine + SelectedLineNumber + 1);
        // While a tab is open its own area scrolls, so the outer one is held still.
        _scrollRect.Enabled = SelectedTab == null;
        // Runs before the items are bound, so content that it changes is shown at once.
        SelectedTab?.OnOpening?.Invoke();
        BindContent();
        AnimateTabArea(resetScroll: true);
    }

    void BindContent()
    {
        // Groups need their template provider before their views are bound.
        EquipItems();
        if (SelectedTab == null)
            _defaultContentPool.GetItemViews(_defaultContent);
        _contentPool.GetItemViews(SelectedTab?.Content ?? []);
    }

    /// Items learn their tab and their templates each time they are shown or refreshed, since more may have joined them.
    void EquipItems()
    {
        // Captured in a local, so an item goes on naming this tab after the selection has moved
        // on.
        var tab = SelectedTab;
        foreach (var item in tab?.Content ?? _defaultContent)
        {
            (item as DevMenuLayoutItem)?.SetPrefabFunc(PrefabProviderFunc);
            item.SetGetTabData(() => tab);
        }
    }

    void RefreshContent()
    {
        EquipItems();
        foreach (var view in _contentPool.GetItemViews().ToArray())
            view.Refresh();
        AnimateTabArea(resetScroll: false);
    }

    void AnimateTabArea(bool resetScroll)
    {
        // The next move starts from the present height, scale and scroll position, so one broken
        // off halfway goes on without a jump.
        _tabAnimation?.Stop();
        var tab = SelectedTab;
        var fromHeight = _tabScrollRect.Height;
        var fromScale = _tabScrollRect.Scale;
        var fromTop = _scrollRect.Window.Top;
        _tabScrollRect.Enabled = !resetScroll;
        _tabAnimation = new Tween(this, 0, 1, TabSeconds, way =>
        {
            _tabScrollRect.Height = Calc.Mix(fromHeight, tab == null ? 0 : TabHeight(), way);
            _tabScrollRect.Scale = Vector2.Lerp(fromScale, tab == null ? Vector2.Zero : Vector2.One, way);
            if (!resetScroll)
                return;
            // SelectedLineTop reads the layout, which the new height and scale have just changed.
            LayoutNow();
            _scrollRect.ScrollTo(new Vector2(0, Calc.Mix(fromTop, tab == null ? 0 : SelectedLineTop(), way)));
            if (tab != null)
                _tabScrollRect.Position = new(0, tab.DefaultNormalizedScrollPosition);
        }, Ease.Smooth, clock: Clock.Real).Then(() => _tabScrollRect.Enabled = true);
    }

    /// <summary>
    /// As high as the items, up to what the window leaves: of a height of 1000, at most 660 less
    /// the padding.
    /// </summary>
    float TabHeight() => Math.Min(
        _scrollRect.Area.Height - RoomForLines - TabContentPadding,
        _tabContent.Measure(_tabScrollRect.Area.Width).Y + TabContentPadding);

    /// <summary>
    /// Leaves 20 free above the line, but does not go past the top.
    /// </summary>
    float SelectedLineTop() =>
        _tabPool.GetItemViews().ElementAtOrDefault(SelectedLineNumber) is { } line ? Math.Max(0, line.To(_scrollRect.Content, Vector2.Zero).Y - 20) : 0;
}
