/*
 * Plays two whole rounds of a game, from loading to restart, through FlowMain, and expects no
 * logged error. Services shows a splash on a stack of its own while it pretends to load, after
 * which FirstScreen opens with two tabs and a restart button. That button asks through a dialog,
 * and a yes closes the stack for a restart, which brings the next round. The player only taps,
 * strikes keys and waits, so the views and controllers have to work together as in a running game.
 */
namespace Tests.UiFlow;

/// A small game made of real screens for this test, played as a player would. Tests of Wendlow itself derive from `WholeGame`.
public sealed class SmallGameTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<LogLine> _log = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void From_the_splash_through_tabs_and_a_dialog_to_a_new_beginning()
    {
        var player = new Player(_loop);
        _loop.Logged += _log.Add;
        _loop.Restart(() => FlowMain.Play(() => new() { DependencyInjector = new Services(), StartViewController = new FirstScreen() }));
        // The second round starts with no further set-up: only the restart at the end of the first
        // can bring the splash back.
        for (var run = 0; run < 2; run++)
        {
            player.Wait(0.5f);
            Assert.True(Scene.First<SplashView>()!.Shown);
            // Loading takes ten steps of 0.1 seconds, so the splash is still up after half a
            // second. The key must not disturb it.
            player.Strike(Key.Escape);
            player.Wait(3);
            Assert.Null(Scene.First<SplashView>());

            var first = Scene.First<FirstView>()!;
            player.Tap("Far");
            player.WaitFor("Far away");
            player.Tap("Near");
            player.WaitFor("Very near");

            player.Tap(first.RestartButton);
            player.Wait(0.5f);
            // Taps the place and not the button, since the dialog is now open. A second dialog
            // must not appear.
            player.Tap(first.RestartButton.Box.Center);
            Assert.Single(Scene.Current.FindAll<ConfirmView>(hidden: false));
            // The back key closes the dialog without a yes, so no restart follows and the first
            // view stays.
            player.Strike(Key.Escape);
            player.Wait(0.5f);
            Assert.True(first.Shown);

            player.Tap(first.RestartButton);
            player.Wait(0.5f);
            player.Tap(Scene.First<ConfirmView>()!.AcceptButton);
            player.Wait(0.3f);
            Assert.False(first.Alive);
        }
        Assert.DoesNotContain(_log, line => line.Level == LogLevel.Error);
    }

    sealed class Services : BaseAsyncDependencyInjector
    {
        public override async Task ResolveDependenciesAsync(CancellationToken cancelToken)
        {
            var splash = new SplashViewController();
            // Not awaited, because the splash has to stay open while the loop below moves its
            // progress.
            new FlowStack(cancelToken).Push(splash).Forget();
            for (var step = 0; step < 10; step++)
            {
                await Game.Seconds(0.1f, cancelToken);
                // Dividing by 9 lets the ten steps run from 0 to exactly 1.
                splash.UpdateLoading(step / 9f);
            }
            // Until this is set no screen hears the back key, and the dialog needs it.
            FlowActions.CloseCurrentViewAction = () => { };
            splash.Close();
        }
    }

    sealed class FirstView : View, ITabContainerView
    {
        readonly Pager _pager = new();
        readonly TabBar _bar = new();

        public FirstView() => Children = [_pager, _bar, RestartButton];

        public PushButton RestartButton { get; } = new("Begin anew") { Anchor = Anchor.Center, Width = 540 };

        /// <summary>
        /// The pages must exist before the tabs receive them as containers. A null tab still gets
        /// an empty page, which keeps page and tab indexes equal.
        /// </summary>
        public void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab)
        {
            _pager.Pages = [.. tabControllers.Select(_ => new Node2D())];
            foreach (var (i, tab) in tabControllers.Index())
                tab?.SetContainer(_pager.Pages[i]);
            _bar.Init(tabControllers, defaultTab);
        }

        /// <summary>
        /// Hears changes of the pager, while the animated variant below hears the tab bar. The
        /// listener is handed over with its own removal, so the wait can detach it.
        /// </summary>
        public Task<int> WaitForTabSwitch(CancellationToken token) =>
            Tasks.Next<int>(listener => _pager.Changed += listener, listener => _pager.Changed -= listener, token);

        public Task<int> WaitForAnimatedTabSwitch(CancellationToken token) => _bar.WaitForTabSwitch(token);

        public void SetScrollEnabled(bool enabled) { }

        /// <summary>
        /// Moves pager and bar together so that they show the same tab. The task is complete at
        /// once, and animateScrollView has no effect here.
        /// </summary>
        public Task MoveToTab(int tabIndex, CancellationToken token, bool animateScrollView)
        {
            _pager.GoTo(tabIndex);
            _bar.SetActiveTab(tabIndex, 0.2f);
            return Task.CompletedTask;
        }
    }

    sealed class Page : TabController<View>
    {
        public Page(string title, string text)
        {
            TitleTerm = title;
            ViewLoader = new PrefabContainerViewLoader(() => new View { Children = [new Label { Text = text, Anchor = Anchor.Top }] });
        }

        public override void InitView(View view) { }
    }

    sealed class FirstScreen : TabViewController<FirstView>
    {
        /// <summary>
        /// One dialog serves each push; its texts are set once in the constructor.
        /// </summary>
        readonly ConfirmViewController _sure = new();

        public FirstScreen()
        {
            ViewLoader = ViewLoader.Template(() => new FirstView());
            TabControllers = [new Page("Near", "Very near"), new Page("Far", "Far away")];
            _sure.Init("Sure?", "All begins anew.", "Yes", "No");
        }

        protected override Task AddActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
        {
            actions.Add("Restart", View.RestartButton.OnClickAsync, async () =>
            {
                // Only a yes gives true. Closing the dialog by the back key must leave the game
                // running.
                if (await stack.Push(_sure))
                    stack.CloseStack(restart: true);
            });
            return Task.CompletedTask;
        }
    }
}
