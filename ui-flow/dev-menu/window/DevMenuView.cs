/*
 * Holds two contents in one scroll view, of which SetContextMenuActive shows one: the context
 * menu, or the default items with the tab lines. Init takes the tabs, fills the template map,
 * builds the lines and leaves all tabs closed; a pressed tab button then goes through _tabPool to
 * SetActiveTab. The item pools find their templates through PrefabProviderFunc. Hide drops the
 * lines and the tabs' refresh callbacks, so Init has to run again before the tabs can be used.
 */
using LayoutType = Vistrel.DevMenuLayoutItem.LayoutType;

namespace Vistrel;

/// What lies in the developer's window: the context menu, or the lines of tabs with the chosen tab's items below its line.
public sealed partial class DevMenuView : View
{
    /// The window's buttons lie over this strip.
    const float HeadHeight = 144;
    const float ContextMenuWidth = 620;

    /// <summary>
    /// Keyed by TypeName, which for a group is the class name followed by its layout, such as
    /// DevMenuLayoutItemGrid.
    /// </summary>
    static readonly Dictionary<string, Func<Node>> Prefabs = new()
    {
        [nameof(DevMenuButtonItem)] = () => new DevMenuButtonItemView(),
        [nameof(DevMenuToggleItem)] = () => new DevMenuToggleItemView(),
        [nameof(DevMenuInputItem)] = () => new DevMenuInputItemView(),
        [nameof(DevMenuLabelItem)] = () => new DevMenuLabelItemView(),
        [nameof(DevMenuHeaderItem)] = () => new DevMenuHeaderItemView(),
        [nameof(DevMenuLayoutItem) + nameof(LayoutType.Horizontal)] = () => new DevMenuLayoutItemView(LayoutType.Horizontal),
        [nameof(DevMenuLayoutItem) + nameof(LayoutType.Vertical)] = () => new DevMenuLayoutItemView(LayoutType.Vertical),
        [nameof(DevMenuLayoutItem) + nameof(LayoutType.Grid)] = () => new DevMenuLayoutItemView(LayoutType.Grid),
        [nameof(DevMenuLayoutItem) + nameof(LayoutType.Foldout)] = () => new DevMenuLayoutItemView(LayoutType.Foldout),
    };

    readonly Column _contextMenuContent = new(Gaps.S) { Padding = new(Gaps.L, 0, Gaps.L, Gaps.M) };
    readonly Column _defaultContentParent = new(Gaps.S) { Padding = new(Gaps.L, 0, Gaps.L, Gaps.M), Active = false };
    readonly Label _title = new() { Text = "Developer", Style = Fonts.Heading, Anchor = Anchor.TopLeft, Offset = new(Gaps.L + Gaps.XS, -52) };
    readonly ScrollView _scrollRect = new() { Margins = new(0, HeadHeight, 0, Gaps.M) };
    readonly MultiTypeItemViewPool<DevMenuContentItemView, DevMenuItem> _defaultContentPool, _contentPool, _contextMenuPool;
    readonly ClickableItemViewPool<DevMenuItemView> _tabPool;
    /// <summary>
    /// A copy, so that the templates of tabs stay out of the shared table.
    /// </summary>
    readonly Dictionary<string, Func<Node>> _prefabMap = new(Prefabs);
    List<DevMenuTabData> _tabData = [];
    List<DevMenuItem> _defaultContent = [];
    Action? _onRefreshContextMenu;
    /// <summary>
    /// Has to agree with _defaultContentParent, which starts inactive.
    /// </summary>
    bool _contextMenuActive = true;
    bool _contextMenuDirty;

    public DevMenuView()
    {
        _contextMenuPool = NewPool(_contextMenuContent);
        // This column is added first, which makes it child 0 and lets the lines begin at
        // FirstLine.
        _defaultContentPool = NewPool(_defaultContentParent.Add(new Column(Gaps.S)));
        _contentPool = NewPool(_tabContent);
        // MaxTabsPerLine is read only when a line is made, so a value from an object initializer
        // still counts.
        _tabPool = new(_defaultContentParent, () => new DevMenuTabLine(MaxTabsPerLine));
        _tabPool.OnClickAction() = view =>
        {
            // A line passes on the pressed button instead of itself, hence the test for another
            // type than the pool's lines.
            if (view is DevMenuTabButton button && button.GetItem() is { } tab)
                SetActiveTab(tab);
        };
        _tabScrollRect.Content = _tabContent;
        _defaultContentParent.Add(_tabScrollRect);
        _scrollRect.Content = new Column(0) { Children = [_contextMenuContent, _defaultContentParent] };
        Children = [_scrollRect, _title];
    }

    public int MaxTabsPerLine { get; init; } = 4;

    /// The default content stands above the tabs. No tab is chosen afterwards.
    public void Init(List<DevMenuTabData> tabData, List<DevMenuItem> defaultContent)
    {
        _tabData = tabData;
        _defaultContent = defaultContent;
        // Templates of earlier tabs go. The built-in ones are entered first, so a tab's template
        // of the same name replaces them; among tabs the last one wins.
        _prefabMap.Clear();
        foreach (var (name, prefab) in Prefabs.Concat(tabData.SelectMany(tab => tab.CustomPrefabs)))
            _prefabMap[name] = prefab;
        // Hide cuts this link again.
        foreach (var tab in tabData)
            tab.OnRefresh = RefreshContent;
        // Nine tabs at four a line make lines of 4, 4 and 1.
        _tabPool.SetForEach(tabData.Chunk(MaxTabsPerLine), (tabs, line) => ((DevMenuTabLine)line).Init(tabs));
        // Comes after the lines are built, since it marks their buttons and places the tab area
        // among them.
        SetActiveTab(null);
    }

    /// Null for an item of an unknown kind.
    public Func<Node>? PrefabProviderFunc(ITypedObject? item) => item == null ? null : _prefabMap.GetValueOrDefault(item.TypeName);

    public void InitContextMenu(List<DevMenuItem> items) => _contextMenuPool.GetItemViews(items);

    public Vector2 ContextMenuSize() => new(ContextMenuWidth, _contextMenuContent.Measure(ContextMenuWidth).Y + _scrollRect.Margins.Down);

    public bool ContextMenuActive() => _contextMenuActive;

    public void SetContextMenuActive(bool active)
    {
        _contextMenuActive = active;
        _contextMenuContent.Active = active;
        _defaultContentParent.Active = !active;
    }

    public void SetRefreshContextMenuListener(Action? listener) => _onRefreshContextMenu = listener;

    /// <summary>
    /// Only sets a mark, so several requests before the next Update lead to one call of the
    /// listener.
    /// </summary>
    public void RequestContextMenuUpdate() => _contextMenuDirty = true;

    public override Task Show(CancellationToken token)
    {
        // Undoes one part of Hide; the default content comes back through SetContextMenuActive.
        _tabScrollRect.Active = true;
        return base.Show(token);
    }

    /// The view itself stays active, so that the floating button still hears of context items.
    public override Task Hide(CancellationToken token)
    {
        _tabPool.Clear();
        _defaultContentParent.Active = false;
        _tabScrollRect.Active = false;
        foreach (var tab in _tabData)
            tab.OnRefresh = null;
        return Task.CompletedTask;
    }

    protected override void Update()
    {
        if (!_contextMenuDirty)
            return;
        // Cleared before the call, so a request made by the listener itself counts for the next
        // Update.
        _contextMenuDirty = false;
        _onRefreshContextMenu?.Invoke();
    }

    MultiTypeItemViewPool<DevMenuContentItemView, DevMenuItem> NewPool(Node container)
    {
        var pool = new MultiTypeItemViewPool<DevMenuContentItemView, DevMenuItem>(container);
        // The method reads _prefabMap at each lookup, so pools made in the constructor also find
        // templates that Init brings later.
        pool.SetPrefabProvider(PrefabProviderFunc);
        return pool;
    }
}
