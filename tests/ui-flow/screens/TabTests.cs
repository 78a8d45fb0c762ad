/*
 * Tests the tabbed home screen, its tab bar and the bars around it by recording what each page is
 * told to do. Pages write load, on, off, unload and pressed into Said, and the tests compare whole
 * lists, so order and repetition count as much as content. HomeView replaces real input with task
 * sources: completing Tapped or Swiped plays the part of the player choosing a tab. The loop is
 * stepped only where the result is due on a later frame.
 */
namespace Tests.UiFlow;

public sealed class TabTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<LogLine> _log = [];
    readonly Player _player;
    readonly FlowStack _stack = new(Game.RunToken);
    readonly Page _shop = new("shop"), _board = new("board"), _team = new("team");
    readonly Home _home;

    public TabTests()
    {
        _player = new(_loop);
        _loop.Logged += _log.Add;
        // The action is static and may still point at another test's stack; here the back key must
        // act through the tabs alone.
        FlowActions.CloseCurrentViewAction = () => { };
        // Pages are addressed by their place in this list: 0 is the shop, 1 the board and default,
        // 2 the team.
        _home = new() { TabControllers = [_shop, _board, _team], DefaultTab = _board, ViewLoader = ViewLoader.Template(() => new HomeView()) };
    }

    HomeView View => Scene.First<HomeView>()!;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_tap_or_a_swipe_leads_to_another_page_and_the_back_key_home()
    {
        _stack.Push(_home).Forget();
        // Every page is first switched off and loaded, but only the default one is switched on.
        Assert.Equal(["off", "load", "on"], _board.Said);
        Assert.Equal(["off", "load"], _team.Said);
        // No step follows, so the switch must be done by the time SetResult returns.
        View.Tapped!.SetResult(2);
        Assert.Equal(["off", "load", "on"], _team.Said);
        Assert.Equal(["off", "load", "on", "off"], _board.Said);
        // A swipe to -1 leads nowhere, and the current page stays.
        View.Swiped!.SetResult(-1);
        Assert.Same(_team, _home.CurrentController);
        View.Swiped!.SetResult(0);
        Assert.Same(_shop, _home.CurrentController);
        _player.Strike(Key.Escape);
        Assert.Same(_board, _home.CurrentController);
        // Taps and the back key move the view with animation. After a swipe it is set in place
        // without.
        Assert.Equal(["2 animated", "0", "1 animated"], View.Moves);
        Assert.Equal(0, _home.QuitAsked);
        // On the default page the back key has no page to return to, so it calls
        // DefaultTabBackAction instead.
        _player.Strike(Key.Escape);
        Assert.Equal(1, _home.QuitAsked);
    }

    [Fact]
    public void The_current_page_joins_with_its_actions()
    {
        _home.OverrideDefaultTab = _team;
        _stack.Push(_home).Forget();
        _team.Button.Press();
        Assert.Equal(["off", "load", "on", "pressed"], _team.Said);
        _home.Close();
        _loop.Step();
        Assert.Null(_stack.CurrentViewController);
        _stack.Push(_home).Forget();
        // The override held for one opening only; the second starts on the default page again.
        Assert.Same(_board, _home.CurrentController);
        Assert.Equal(["off", "load", "on", "pressed", "unload", "off", "load"], _team.Said);
    }

    [Fact]
    public void A_popup_or_the_game_itself_can_lead_the_player_to_a_page()
    {
        _stack.Push(_home).Forget();
        _stack.GoHome(new FlowPathStep("SelectTab", Payload: "2"));
        _loop.Step();
        Assert.Same(_team, _home.CurrentController);

        _home.DisableTabChange = true;
        // With tab changes disabled the SelectTab step is used up without effect, and the path
        // goes on to a step that no action answers.
        _stack.GoHome(new FlowPathStep("SelectTab", Payload: "0"), new FlowPathStep("NoSuchButton"));
        _loop.Step();
        Assert.Same(_team, _home.CurrentController);
        Assert.Equal("NoSuchButton", _stack.FlowPath.CurrentStep.Name);
        // The player's own presses clear a step that cannot be met: after two of them the path has
        // no active steps.
        for (var pass = 0; pass < 2; pass++)
            _team.Button.Press();
        Assert.False(_stack.FlowPath.HasActiveSteps);
    }

    [Fact]
    public void A_tutorial_waits_for_the_right_tab_however_many_others_are_tapped()
    {
        _stack.Push(_home).Forget();
        _stack.GoHome(new FlowPathStep(ActionNames.SelectTab, Interactive: true, Payload: "2"));
        _loop.Step();
        // Wrong taps neither use up the step nor move the view, so the only move recorded is the
        // one to tab 2.
        for (var tap = 0; tap < 4; tap++)
            View.Tapped!.SetResult(0);
        Assert.True(_stack.FlowPath.HasActiveSteps);
        View.Tapped!.SetResult(2);
        Assert.Equal(["2 animated"], View.Moves);
    }

    [Fact]
    public void A_page_that_closes_itself_leads_home_and_an_empty_place_does_no_harm()
    {
        _home.TabControllers = [null, _board, _team];
        _stack.Push(_home).Forget();
        // Place 0 holds no controller. Choosing it is allowed and leaves no current page.
        View.Tapped!.SetResult(0);
        Assert.Null(_home.CurrentController);
        View.Tapped!.SetResult(2);
        // The home screen has set this callback on the page; calling it leads back to the default
        // tab.
        _loop.Run(_team.OnTabClosed!);
        Assert.Same(_board, _home.CurrentController);
    }

    [Fact]
    public void A_locked_tab_takes_no_tap_and_the_bar_leaves_and_comes_back()
    {
        var bar = Scene.Current.Add(new TabBar());
        bar.Init([_shop, _board, _team], 1);
        bar.GetTabButton(0).SetEnabled(false);
        var tapped = -1;
        // Listens for a single switch. Had the locked tab taken the first tap, the result would be
        // 0 and not 2.
        async Task Listen() => tapped = await bar.WaitForTabSwitch(default);
        Listen().Forget();
        _player.Tap(bar.GetTabButton(0));
        _player.Tap(bar.GetTabButton(2));
        Assert.Equal(2, tapped);
        // The bar is already there, so showing it has nothing to wait for.
        Assert.True(bar.Show().IsCompleted);
        _loop.Run(bar.Hide);
        Assert.False(Player.IsInFront(bar.GetTabButton(1)));
        _loop.Run(bar.Show);
        Assert.True(Player.IsInFront(bar.GetTabButton(1)));
    }

    [Fact]
    public void A_bar_of_another_host_is_switched_on_but_never_off()
    {
        var hud = new HUDController();
        hud.SetActiveFragments([_shop]);
        // Pages that were handed in, not loaded here, get no off call when the list is cleared.
        hud.SetActiveFragments(null);
        Assert.Equal(["on"], _shop.Said);
    }

    [Fact]
    public void A_pass_that_fails_is_not_the_end()
    {
        _stack.Push(_home).Forget();
        _home.FailsOnce = true;
        // This press ends the running pass, and the next one fails in BeforeActions. The two steps
        // give the screen time to log that and start again, so the second press is heard.
        _board.Button.Press();
        _loop.Step();
        _loop.Step();
        Assert.Single(_log);
        _board.Button.Press();
        Assert.Equal(["off", "load", "on", "pressed", "pressed"], _board.Said);
    }

    [Fact]
    public void Held_back_it_neither_loads_nor_appears()
    {
        // While held back, the pages get only their first off. Loading starts once the flag is
        // cleared, without another push.
        _home.DisableTabActivation = true;
        _stack.Push(_home).Forget();
        _player.Wait(0.5f);
        Assert.Equal(["off"], _board.Said);
        _home.DisableTabActivation = false;
        _player.Wait(0.5f);
        Assert.Equal(["off", "load", "on"], _board.Said);
    }

    [Fact]
    public void Pages_are_given_back_also_when_the_screen_is_cancelled()
    {
        _stack.Push(_home).Forget();
        // The stack is cancelled as a whole here, not closed from the screen, and the pages must
        // be unloaded all the same.
        _stack.CloseStack(restart: false);
        _loop.Step();
        Assert.Equal("unload", _board.Said[^1]);
    }

    [Fact]
    public void The_screen_on_top_decides_which_bars_stay()
    {
        var a = new Page("a");
        var b = new Page("b");
        var c = new Page("c");
        var hud = new HUDController();
        hud.FragmentViewControllers = [a, b, c];
        // Pushed before the bars are loaded, so nothing happens yet. On loading, this filter is on
        // top and switches on a and c.
        _stack.Push(new Filter(a, c)).Forget();
        Assert.Empty(a.Said);
        _loop.Run(() => hud.Load(_stack, default));
        Assert.Equal(["load", "on"], a.Said);

        var popup = new Filter(a, b);
        var open = _stack.Push(popup);
        // Home comes to the front without changing the bars: they stay as the popup's filter set
        // them, a and b on, c off.
        _stack.Push(_home).Forget();
        Assert.Equal(["load", "on"], a.Said);
        Assert.Equal(["load", "on"], b.Said);
        Assert.Equal(["load", "on", "off"], c.Said);
        _home.Close();
        // With the popup gone the first filter counts again, so b goes off and c comes back, while
        // a was in both lists and is not touched.
        popup.End.SetResult();
        _loop.Step();
        Assert.True(open.IsCompleted);
        Assert.Equal(["load", "on", "off"], b.Said);
        Assert.Equal(["load", "on", "off", "on"], c.Said);

        _loop.Run(() => hud.Unload(default));
        _loop.Run(() => hud.Load(_stack, default));
        // Unload does not send an off first, and loading again applies the filter that is still
        // open.
        Assert.Equal(["load", "on", "unload", "load", "on"], a.Said);
    }

    sealed class Home : TabViewController<HomeView>
    {
        public int QuitAsked { get; private set; }
        public bool FailsOnce { get; set; }

        protected override Task BeforeActions(FlowStack stack, CancellationToken token)
        {
            // The flag is cleared before the throw, so just one pass fails.
            var fails = FailsOnce;
            FailsOnce = false;
            return fails ? throw new NotSupportedException() : Task.CompletedTask;
        }

        protected override Task DefaultTabBackAction(FlowStack stack, CancellationToken token)
        {
            QuitAsked++;
            return Task.CompletedTask;
        }
    }

    sealed class HomeView : View, ITabContainerView
    {
        public TaskCompletionSource<int>? Tapped { get; private set; }
        public TaskCompletionSource<int>? Swiped { get; private set; }
        public List<string> Moves { get; } = [];

        public void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab) { }
        /// <summary>
        /// Each wait makes a new source, and a source can be completed only once. Tests must
        /// therefore read Swiped and Tapped afresh for every move.
        /// </summary>
        public Task<int> WaitForTabSwitch(CancellationToken token) => (Swiped = new()).Task.WaitAsync(token);
        public Task<int> WaitForAnimatedTabSwitch(CancellationToken token) => (Tapped = new()).Task.WaitAsync(token);

        public void SetScrollEnabled(bool enabled) { }

        public Task MoveToTab(int tabIndex, CancellationToken token, bool animateScrollView)
        {
            Moves.Add(tabIndex + (animateScrollView ? " animated" : ""));
            return Task.CompletedTask;
        }
    }

    sealed class Page : TabController<View>, IClosableTabViewController
    {
        public Page(string name)
        {
            TitleTerm = name;
            ViewLoader = ViewLoader.Template(() => new View { Children = [Button] });
        }

        public Func<Task>? OnTabClosed { get; set; }
        public Button Button { get; } = new();
        public List<string> Said { get; } = [];

        /// <summary>
        /// Load stands for the binding of the view, not for the making of it.
        /// </summary>
        public override void InitView(View view) => Said.Add("load");
        public override Task Unload(CancellationToken token) => Say("unload");
        public override Task Activate(CancellationToken token) => Say("on");
        public override Task Deactivate(CancellationToken token) => Say("off");

        /// <summary>
        /// Called when the page joins a pass, so a press is recorded only while this page's actions
        /// are running.
        /// </summary>
        public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
            actions.Add("Press", Button.OnClickAsync, () => Say("pressed"));

        Task Say(string what)
        {
            Said.Add(what);
            return Task.CompletedTask;
        }
    }

    /// <summary>
    /// Stays open until a test completes End or the token is cancelled, and names the bars that
    /// should stay meanwhile.
    /// </summary>
    sealed class Filter(params BaseFragmentViewController[] fragments) : ViewController, IHUDFilter
    {
        public TaskCompletionSource End { get; } = new();
        public IEnumerable<BaseFragmentViewController> GetActiveFragments() => fragments;
        public override Task Push(FlowStack stack, CancellationToken token) => End.Task.WaitAsync(token);
    }
}
