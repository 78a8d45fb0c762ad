namespace Wendlow;

/// The places of the game side by side, the bar along the lower edge that leads to them, and the buttons with which the player rolls.
public sealed partial class HomeView : AnimationView, ITabContainerView
{
    /// In the locals' badge once nobody needs help: she can fly on, or there is nothing left to do.
    public const string TicketSign = "<sprite=0>", DoneSign = "<sprite=1>";

    public const int LocalsPage = 1, BoardPage = 2, TeamsPage = 3;

    const float TabSwitchDuration = 0.2f, PageTurn = 0.3f;

    /// The pages themselves take the finger, or leave it to the board. Each fills a wide window, and beside the outer ones there is nothing to see.
    readonly Pager _pager = new() { Solid = false, Mask = false, Give = 0 };

    /// A little above the middle, from which the board's rewards rise at the same time.
    readonly Node2D _center = new() { Offset = new(0, 220) };
    readonly Bar _localsProgress = new() { Anchor = Anchor.Bottom, Offset = new(0, 5), Size = new(130, 17) };
    bool _scrollEnabled = true;
    int _swipeWaits;

    public HomeView(EconomyAssets items)
    {
        _items = items;
        MultiplierUnlockableView = new(MultiplierUpgradeConfig, new(
            new SetScaleStateSwitcher(MultiplierItemView, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutCubic },
            new SetEnabledStateSwitcher(MultiplierItemView, false, true)));
        RollButtonVisibilityStateSwitcher = new(
            new SetAnchoredPositionStateSwitcher(_rollArea, new(Canvas.Width, 0), Vector2.Zero, new(-Canvas.Width, 0))
            {
                Duration = PageTurn,
                AnimationCurve = Ease.OutCubic,
            },
            new SetCanvasGroupAlphaStateSwitcher(_rollArea, 0, 1, 0) { Duration = PageTurn },
            new SetEnabledStateSwitcher(_rollArea, false, true, false) { Duration = PageTurn },
            new SetCanvasGroupAlphaStateSwitcher(_wayToBoard, 1, 0, 1) { Duration = PageTurn },
            // On other pages it would hide what stands there.
            new SetCanvasGroupAlphaStateSwitcher(HelpLocalsExtraNotification, 0, 1, 0) { Duration = PageTurn })
        {
            CurrentState = CurrentTabPosition.Center,
        };
        CanHelpLocalsStateSwitcher = new(new SetColorStateSwitcher(() => _localsProgress.Tone, tone => _localsProgress.Tone = tone, Hues.Gold, Hues.Go));
        StarDestinationModeStateSwitcher = new(new SetEnabledStateSwitcher(TabBar, true, false) { Duration = 0 });
        BuildRollArea();
        _pager.Turning += _ => SlabButton.LetRest(_pager);
        Children = [_pager, new Spread { Children = [_controls, TabBar] }, _center];
        ShowClip = new Clip("Come", 0.25f).Track(0, 0.25f, Withdraw, 1, 0);
        HideClip = new Clip("Leave", 0.2f).Track(0, 0.2f, Withdraw, 0, 1);
    }

    public TabBar TabBar { get; } = new();

    /// Stands over the locals' tab when the player has long had the cash to help.
    public LocalsReminder HelpLocalsExtraNotification { get; } = new() { Active = false };

    public BoolStateChanger CanHelpLocalsStateSwitcher { get; }

    /// At a far place there is only its board. From every other page that she is led to, a button in the bar's place leads back.
    public BoolStateChanger StarDestinationModeStateSwitcher { get; }

    public bool InStarDestination { get; set; }
    public ITriggerEffect? TransitionEffect { get; set; } = new PlayAudioTriggerEffect("PageTurn");

    /// Asked in every frame: while it says no, the pages do not follow a swipe.
    public Func<bool>? MaySwipe { get; set; }

    public void Init(IReadOnlyList<TabController?> tabControllers, int defaultTab)
    {
        if (_pager.Pages.Count != tabControllers.Count)
            _pager.Pages = [.. tabControllers.Select(_ => new Node2D())];
        foreach (var (i, tab) in tabControllers.Index())
            tab?.SetContainer(_pager.Pages[i]);
        TabBar.Init(tabControllers, defaultTab);
        GetNotification(LocalsPage).Inlays = [Icons.Ticket, Picture.Shipped("smiling-face-with-smiling-eyes")];
        var locals = TabBar.GetTabButton(LocalsPage);
        if (_localsProgress.Parent == null)
        {
            locals.Add(_localsProgress);
            locals.Add(HelpLocalsExtraNotification);
            HelpLocalsExtraNotification.Neighbour = RollButtonView.Time;
        }
        _pager.GoTo(defaultTab, 0);
        RollButtonVisibilityStateSwitcher.SetState(PositionOf(defaultTab));
        RefreshUI();
    }

    public static FlowPathStep WayTo(int page) => new(ActionNames.SelectTab, Payload: $"{page}");

    public NotificationItem GetNotification(int tabIndex) => TabBar.NotificationForTab(tabIndex);

    /// Points and tickets begin their flight here.
    public Node2D GetCenterTransform() => _center;

    /// Steps of help in the city: the way to the next ticket.
    public void SetLocalsProgress(int amount, int max) => _localsProgress.Value = max > 0 ? (float)amount / max : 0;

    /// The pages follow a swipe only while somebody waits for one, or the bar and the page would part.
    public async Task<int> WaitForTabSwitch(CancellationToken token)
    {
        _swipeWaits++;
        try
        {
            var turn = Tasks.Next<int>(listener => _pager.Changed += listener, listener => _pager.Changed -= listener, token);
            await Game.NextFrame(token);
            // A drag may have turned the page while nobody waited.
            return !turn.IsCompleted && _pager.Page >= 0 && _pager.Page != TabBar.ActiveTabIndex ? _pager.Page : await turn;
        }
        finally
        {
            _swipeWaits--;
        }
    }

    public Task<int> WaitForAnimatedTabSwitch(CancellationToken token) => TabBar.WaitForTabSwitch(token);

    public Task MoveToTab(int tabIndex, CancellationToken token, bool animateScrollView)
    {
        tabIndex = Math.Clamp(tabIndex, 0, _pager.Pages.Count - 1);
        // After a swipe the pages are on their way already.
        if (animateScrollView || _pager.Page != tabIndex)
            _pager.GoTo(tabIndex, animateScrollView ? PageTurn : 0);
        var before = TabBar.ActiveTabIndex;
        if (tabIndex != before)
            TransitionEffect?.Trigger();
        TabBar.SetActiveTab(tabIndex, TabSwitchDuration);
        // The page shows its progress itself, and the chosen tab has no room for it.
        _localsProgress.Active = tabIndex != LocalsPage;
        if (Shown && (before == BoardPage || tabIndex == BoardPage))
            RollButtonVisibilityStateSwitcher.SetStateAnimated(PositionOf(tabIndex), this);
        else
            RollButtonVisibilityStateSwitcher.SetState(PositionOf(tabIndex));
        return Task.CompletedTask;
    }

    public void SetScrollEnabled(bool enabled) => _scrollEnabled = enabled;

    public override Task Show(CancellationToken token)
    {
        var shown = base.Show(token);
        if (_controls.Active)
            TabBar.Show().Forget();
        return shown;
    }

    public override Task Hide(CancellationToken token)
    {
        TabBar.Hide().Forget();
        return base.Hide(token);
    }

    protected override void LateUpdate() => _pager.Enabled = _scrollEnabled && _swipeWaits > 0 && MaySwipe?.Invoke() != false;

    protected override void FitWindow()
    {
        _pager.Pitch = Canvas.WindowWidth;
        // The board's nearest tiles end right above it.
        RollDiceHighlightTransform.Height = RollDiceButton.Height = AutoRollCancelButton.Height = Canvas.Wide ? Sizes.Button : RollHeight;
    }

    static CurrentTabPosition PositionOf(int tabIndex) =>
        tabIndex < BoardPage ? CurrentTabPosition.Left : tabIndex > BoardPage ? CurrentTabPosition.Right : CurrentTabPosition.Center;

    /// Makes room for the board: 1 leaves nothing in front of it.
    void Withdraw(float part)
    {
        _pager.Alpha = 1 - part;
        _controls.Alpha = 1 - part;
        _controls.Shift = new(0, -part * 2 * Sizes.TabBar);
        // On its way the roll button lies over the tabs. A click there means a page.
        _controls.Touchable = part < 0.1f;
    }
}
