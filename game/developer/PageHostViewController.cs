namespace Wendlow;

/// Holds a page for developers when no screen of the game has a tab for it.
public sealed class PageHostViewController : TabViewController<PageHostView>
{
    public PageHostViewController(TabController page)
    {
        ViewLoader = ViewLoader.Template(() => new PageHostView(), destroyAfterUse: true);
        TabControllers = [page];
    }

    protected override Task AddActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        actions.OnBack(Close);
        actions.Add(ActionNames.Close, View.CloseButton.OnClickAsync, Close);
        return Task.CompletedTask;
    }
}

/// Room for a single page, from which there is no way to another.
public sealed class PageHostView : View, ITabContainerView
{
    readonly Node2D _page = new() { Solid = true };

    public PageHostView() => Children = [_page, new Spread { Children = [CloseButton] }];

    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-32, -28) };

    public void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab) => tabControllers[defaultTab]?.SetContainer(_page);

    public Task<int> WaitForTabSwitch(CancellationToken token) => new TaskCompletionSource<int>().Task.WaitAsync(token);

    public Task<int> WaitForAnimatedTabSwitch(CancellationToken token) => WaitForTabSwitch(token);

    public Task MoveToTab(int tabIndex, CancellationToken token, bool animateScrollView) => Task.CompletedTask;

    public void SetScrollEnabled(bool enabled) { }
}
