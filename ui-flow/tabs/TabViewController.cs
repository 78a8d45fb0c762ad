namespace Vistrel;

/// A screen with several pages, of which one is current. In each pass it offers its own actions, those of the page, and the way to the others.
public abstract class TabViewController<TView> : ManagedViewController<TView> where TView : Node, IDisplayableView, ITabContainerView
{
    /// Seconds in which a page that was left slides out of sight.
    const float SlideTime = 0.4f;

    bool _loaded;

    /// In the order of their tabs; an empty entry has a tab, but no page.
    public IReadOnlyList<TabController?> TabControllers { get; set; } = [];

    /// The screen opens here, and the back key leads here. Unless set, it is the first.
    public TabController? DefaultTab { get; set; }

    /// Where the screen opens the next time, and only then.
    public TabController? OverrideDefaultTab { get; set; }

    public TabController? CurrentController { get; private set; }

    /// While it is on, the screen does not appear yet.
    public bool DisableTabActivation { get; set; }

    /// Stops only the tabs, tapped or pressed by a path; `DisableTabSwipeChange` stops the swipes. `ChangeTab` works in any case.
    public bool DisableTabChange { get; set; }
    public bool DisableTabSwipeChange { get; set; }

    TabController? Home => DefaultTab ?? Pages.FirstOrDefault();
    IEnumerable<TabController> Pages => TabControllers.OfType<TabController>();

    public static Func<FlowPathStep, int> ForceResultFunc() => static step => step.Number;

    public int GetTabControllerIndex(TabController? tabController) => tabController == null ? -1 : TabControllers.ToList().IndexOf(tabController);

    /// An index beyond the ends means the nearest page.
    public Task ChangeTab(int tabIndex, bool animated)
    {
        var page = TabControllers[Math.Clamp(tabIndex, 0, TabControllers.Count - 1)];
        var activation = TabActivation(CurrentController, page);
        CurrentController = page;
        // The view finds the nearest page by itself.
        return Task.WhenAll(View.MoveToTab(tabIndex, Token, animated), activation);
    }

    /// A page that has no tab appears without any movement.
    public async Task ChangeTab(TabController tabController, bool animated)
    {
        if (GetTabControllerIndex(tabController) is >= 0 and var index)
        {
            await ChangeTab(index, animated);
            return;
        }
        await TabActivation(CurrentController, tabController);
        CurrentController = tabController;
    }

    public override void InitView(TView view)
    {
        foreach (var page in Pages)
            Guard.Call(() => Leave(page).Forget());
        foreach (var page in Pages.OfType<IClosableTabViewController>())
            page.OnTabClosed = () => ReturnHome(Token);
        CurrentController = OverrideDefaultTab ?? Home;
        OverrideDefaultTab = null;
        view.Init(TabControllers, GetTabControllerIndex(CurrentController));
    }

    public override async Task InternalPush(FlowStack stack, TView view, CancellationToken token)
    {
        await WaitForActivation(token);
        await TabActivation(null, CurrentController);
        while (!IsClosing)
            try
            {
                await PlayPass(stack, view, token);
            }
            catch (Exception e) when (!token.IsCancellationRequested)
            {
                if (e is not OperationCanceledException)
                    Log.Error($"A pass of {GetType().Name} failed.", e);
                await Game.NextFrame(token);
            }
    }

    protected override async Task Show(CancellationToken token)
    {
        await WaitForActivation(token);
        _loaded = true;
        await Task.WhenAll(Pages.Select(page => page.Load(Stack, token)));
        await base.Show(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        await base.Hide(token);
        await UnloadPages(token);
    }

    // What derived screens add to each pass.

    protected virtual Task BeforeActions(FlowStack stack, CancellationToken token) => Task.CompletedTask;

    protected virtual Task AddActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token) => Task.CompletedTask;

    protected virtual Task AfterActions(FlowStack stack, CancellationToken token) => Task.CompletedTask;

    /// A screen whose tabs a tutorial points at gives the action its pointer here.
    protected virtual IFlowAction AddTabOnboarding(OnboardingFlowActionT<int> action) => action;

    /// The back key leads home first.
    protected virtual Task CustomBackAction(CancellationToken token) => ReturnHome(token);

    protected virtual Task DefaultTabBackAction(FlowStack stack, CancellationToken token) => Task.CompletedTask;

    protected virtual Task TabActivation(TabController? prevController, TabController? newController) => prevController == newController
        ? Task.CompletedTask
        : Task.WhenAll(Leave(prevController), newController?.Activate(Token) ?? Task.CompletedTask);

    private protected override void Left()
    {
        if (_loaded)
            UnloadPages(default).Forget();
    }

    async Task PlayPass(FlowStack stack, TView view, CancellationToken token)
    {
        if (stack.RootViewController == this)
            stack.DropLostFlowPath();
        await BeforeActions(stack, token);
        var path = stack.FlowPath;
        using (var actions = new ForceableFlowActions(path, token))
        {
            // Waited for, or the next pass would go on behind the dialog that it opens.
            actions.OnBack(() => CustomBackAction(token));
            await AddActions(stack, actions, token);
            if (!DisableTabSwipeChange)
                actions.Add(view.WaitForTabSwitch, tab => DisableTabSwipeChange || tab < 0 ? Task.CompletedTask : ChangeTab(tab, animated: false));
            actions.Add(AddTabOnboarding(new(ActionNames.SelectTab, view.WaitForAnimatedTabSwitch,
                tab => DisableTabChange || tab < 0 ? Task.CompletedTask : ChangeTab(tab, animated: true), ForceResultFunc())));
            CurrentController?.Refresh();
            CurrentController?.AddActions(stack, this, actions, token);
            // A path that is set from elsewhere, to lead the player on, ends this pass: only a new one offers its first step.
            if (stack.RootViewController == this)
                actions.Add("NewPath", stack.NextFlowPath, () => { });
            // A tutorial may have set a path while this pass was prepared. Nothing else may be chosen before a new pass lights up its button.
            if (stack.RootViewController == this && stack.FlowPath != path)
                await Game.NextFrame(token);
            else
                await actions.OnInvokeAsync();
        }
        await AfterActions(stack, token);
    }

    Task Leave(TabController? page)
    {
        if (page == null)
            return Task.CompletedTask;
        ClearUnseen(page).Forget();
        return page.Deactivate(Token);
    }

    async Task ClearUnseen(TabController page)
    {
        // She may hold the pages half-turned, and see this one still.
        do
        {
            await Game.Until(() => !Pointer.Held, Token);
            await Game.Seconds(SlideTime, Token);
        }
        while (Pointer.Held);
        if (page != CurrentController)
            await page.Clear(Token);
    }

    Task ReturnHome(CancellationToken token) =>
        CurrentController == Home || Home == null ? DefaultTabBackAction(Stack, token) : ChangeTab(Home, animated: true);

    protected async Task WaitForActivation(CancellationToken token)
    {
        while (DisableTabActivation)
            await Game.NextFrame(token);
    }

    Task UnloadPages(CancellationToken token)
    {
        _loaded = false;
        return Task.WhenAll(Pages.Select(page => page.Unload(token)));
    }
}
