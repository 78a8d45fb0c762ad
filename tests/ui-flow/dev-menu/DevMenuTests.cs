/*
 * Checks the developer menu as a user meets it: a floating button opens a window with tabs, and
 * screens can add context items and wait for an answer. Begin sets up the controller with the tabs
 * of the test and Open taps the button; both let time pass for the menu to settle. The tests then
 * tap by text and read what Player sees. Heights of item groups and the log console are checked on
 * their own.
 */
using LayoutType = Vistrel.DevMenuLayoutItem.LayoutType;

namespace Tests.UiFlow;

public sealed class DevMenuTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly DevMenuViewController _menu = new();

    public DevMenuTests() => _player = new(_loop);

    /// <summary>
    /// Looked up in the scene on each use, so it is null while no window exists.
    /// </summary>
    static DevMenuWindow Window => Scene.First<DevMenuWindow>()!;
    static DevMenuButton Button => Scene.First<DevMenuButton>()!;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Without_a_menu_a_context_button_only_ends_with_its_token()
    {
        using var screen = new CancellationTokenSource();
        var wait = DevMenuViewController.Instance.WaitForContextButton("Win", screen.Token);
        // Init takes the question whether the menu may be shown. False means that no window is
        // made, and the wait stays open until its token ends it.
        _menu.Init(() => false);
        _menu.UpdateAvailable();
        _player.Wait(1);
        Assert.False(wait.IsCompleted);
        Assert.Null(Window);
        screen.Cancel();
        Assert.True(wait.IsCanceled);
    }

    [Fact]
    public void Context_items_come_first_answer_their_waits_and_leave_with_their_screen()
    {
        Begin();
        using var screen = new CancellationTokenSource();
        var win = _menu.WaitForContextButton("Win", screen.Token);
        var auto = _menu.WaitForContextToggle("Auto", currentValue: false, screen.Token);
        // Nobody answers this one: it is there to be removed together with its screen.
        _ = _menu.WaitForContextButton("Lose", screen.Token);
        Open();
        _player.Tap("Win");
        Assert.True(win.IsCompletedSuccessfully);
        // Answering a context item also closes the window, hence the Open before each further
        // step.
        Assert.Equal(DevMenuWindow.State.Closed, Window.CurrentState);

        Open();
        Assert.False(_player.Sees("Win"));
        // Only toggles in view are searched. The toggle started as false, so the tap answers true.
        _player.Tap(Window.Find<Toggle>(hidden: false)!);
        Assert.True(auto is { IsCompletedSuccessfully: true, Result: true });

        Open();
        screen.Cancel();
        _player.Wait(0.1f);
        Assert.False(_player.Sees("Lose"));
        Open();
        // With no context items left, the same tap leads to the full menu.
        Assert.Equal(DevMenuWindow.State.FullMenu, Window.CurrentState);
    }

    [Fact]
    public void A_tab_unfolds_below_its_line_switches_nothing_by_itself_and_closes_at_a_second_tap()
    {
        var switched = new List<bool>();
        // The value read is true until something has been switched. The first tap therefore hands
        // over false and turns "On" into "Off"; a callback while the toggle is merely shown would
        // leave a second entry in the list.
        var foldout = new DevMenuLayoutItem(LayoutType.Foldout, "More", new DevMenuToggleItem(switched.Add, () => switched.Count == 0, "On", "Off"));
        Begin([.. Enumerable.Range(1, 9).Select(number => new Tab(number == 6 ? [foldout] : []) { Name = $"Tab {number}" })]);
        Open();
        _player.Tap("Tab 6");
        // Y grows upwards: the content must lie under Tab 6 and above Tab 9, not at the end of the
        // list.
        Assert.InRange(_player.WaitFor("More").Box.Y, _player.WaitFor("Tab 9").Box.Y, _player.WaitFor("Tab 6").Box.Y);
        Assert.False(_player.Sees("On"));
        _player.Wait(0.3f);
        // The foldout starts closed, and its mark is what opens it.
        _player.Tap(Window.Find<DevMenuLayoutItemView>()!.Find<MarkButton>()!);
        _player.Wait(0.3f);
        _player.WaitFor("On");
        _player.Tap(Window.Find<Toggle>()!);
        _player.WaitFor("Off");
        Assert.Equal([false], switched);
        _player.Tap("Tab 6");
        Assert.False(_player.Sees("More"));
    }

    /// <summary>
    /// The time that turns a press into a move lies between 0.4 and 0.7 seconds.
    /// </summary>
    [Theory]
    [InlineData(0.4, true)]
    [InlineData(0.7, false)]
    public void Held_long_enough_the_button_moves_instead_of_opening(float seconds, bool opens)
    {
        Begin();
        _player.Press(Button.Box.Center);
        _player.Wait(seconds);
        if (!opens)
        {
            // Far beyond the edge: the button stops at 460, and that place is stored as its home.
            _player.MoveTo(new(5000, 300));
            _player.Wait(0.5f);
            // The finger is back over the button when it lets go, so the release alone could open
            // the window. It must not after a move.
            _player.MoveTo(Button.Box.Center);
        }
        _player.Release();
        Assert.Equal(opens, Window.CurrentState == DevMenuWindow.State.FullMenu);
        Assert.Equal(opens ? -460 : 460, Preferences.Device.Float("DevMenuHomeX"), 0.1f);
    }

    [Fact]
    public void The_console_and_the_tutorials_show_what_has_changed()
    {
        var tutorials = new Onboardings { AllOnboardings = [new() { Name = "First" }] };
        Begin(new ConsoleDevMenuTabController(), new OnboardingsDevMenuTab { Onboardings = tutorials });
        // The tutorials get their data only after the menu has begun, so the tab has to show
        // counts as they are when it is opened. "First:3" stands for a tutorial seen three times.
        tutorials.Init(new() { SeenOnboardings = ["First:3"] }, null);
        Log.Info("Something new");
        Open();
        _player.Tap("Console");
        _player.Tap("Refresh");
        _player.WaitFor(text => text.Contains("Something new"));
        _player.Tap("Clear logs");
        // The button empties the shared cache, not just the text on the page.
        Assert.Empty(OlvixLogger.LogsCache);
        Assert.Null(Player.Read(text => text.Contains("Something new")));
        _player.Tap("Tutorials");
        _player.WaitFor("First: 3");
        _player.Tap("Clear");
        _player.WaitFor("First: 0");
    }

    [Theory]
    [InlineData(LayoutType.Horizontal, false)]
    [InlineData(LayoutType.Vertical, false)]
    [InlineData(LayoutType.Foldout, false)]
    [InlineData(LayoutType.Foldout, true)]
    public void A_group_knows_its_height_before_it_is_shown(LayoutType layout, bool open)
    {
        var group = new DevMenuLayoutItem(layout, "Title", new DevMenuButtonItem(null, "Go"), new DevMenuLabelItem(() => "One\nTwo")) { IsFoldout = open };
        group.SetPrefabFunc(new DevMenuView().PrefabProviderFunc);
        var view = new DevMenuLayoutItemView(layout);
        // The height is asked for before Init gives the view its content, so it has to be worked
        // out from the items alone. The label of two lines catches a sum that takes each item for
        // one line.
        var foreseen = view.GetHeight(group, 0);
        view.Init(group);
        Assert.Equal(view.Measure(Sizes.Popup).Y, foreseen, tolerance: 0.1);
    }

    [Fact]
    public void The_log_console_lists_each_entry_once_and_copies_it()
    {
        OlvixLogger.LogMessage("Hello");
        var console = Scene.Current.Add(new LogConsoleView());
        // One entry is older than the console and one newer. Updating must add the second without
        // listing the first again.
        OlvixLogger.LogMessage("Hello again");
        _player.Tap("Update");
        _player.Wait(0.1f);
        Assert.Equal(2, console.FindAll<DevToolsLogBox>().Count());
        _player.Tap("View");
        _player.WaitFor(text => text.Contains("STACK TRACE"));
        _player.Tap("Copy");
        // The copy is the full text of the entry with its stack trace, not the shortened line of
        // the list.
        Assert.Equal(OlvixLogger.LogsCache[0].ToString(), Clipboard.Text);
        _player.Tap("Back");
        _player.WaitFor("Last 100 logs");
    }

    void Begin(params DevMenuTabController[] tabs)
    {
        // Without arguments the menu has no tabs of its own, which suits the tests of the button
        // and of context items.
        _menu.TabControllers = tabs;
        _menu.Init(null);
        _menu.UpdateAvailable();
        _player.Wait(0.5f);
    }

    void Open()
    {
        _player.Wait(0.5f);
        // The place is read at each tap, because the button can be moved.
        _player.Tap(Button.Box.Center);
        _player.Wait(0.5f);
    }

    sealed class Tab(List<DevMenuItem> content) : DevMenuTabController
    {
        /// <summary>
        /// Hands out the same list each time, so the test and the menu work on the same items.
        /// </summary>
        public override List<DevMenuItem> CreateContent() => content;
    }
}
