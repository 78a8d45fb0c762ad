namespace Wendlow;

/// What the screen does before and after each of the player's choices, and when she wants to leave.
partial class HomeViewController
{
    static readonly PerRun<bool> Quitting = new(() => false);

    /// She has pressed the back key while she could not leave.
    event Action? BackKeyHeld;

    /// A counter's plus leads to another page while the tabs are held.
    event Action<TabController>? PageWanted;

    public ConfirmViewController QuitDialog { get; set; } = null!;

    public static bool IsQuitGameOpen
    {
        get => Quitting.Value;
        private set => Quitting.Value = value;
    }

    /// For actions that nothing but a path can choose: it ends only when another action has won.
    public static Task WaitUntilCancelled(CancellationToken token) => Game.Until(() => token.IsCancellationRequested, Game.RunToken);

    public override async Task InternalPush(FlowStack stack, HomeView view, CancellationToken token)
    {
        await WaitForActivation(token);
        TabNotifications();
        HomeViewTabViewController.UpdateQuestNotification();
        await TriggerJobsAvailable(token);
        var hearing = HearTabs(Remember);
        var press = view.RollDiceButton.LongPress;
        press.OnPointerDown += RememberRoll;
        Button.AnyClicked += RememberWay;
        HearBackKey(hearing.Token).Forget();
        try
        {
            await base.InternalPush(stack, view, token);
        }
        finally
        {
            press.OnPointerDown -= RememberRoll;
            Button.AnyClicked -= RememberWay;
            hearing.Cancel();
        }
    }

    protected override async Task BeforeActions(FlowStack stack, CancellationToken token)
    {
        if (!await StaysInCity(token))
            return;
        await EnsureBoard();
        if (CurrentController == LocalsTab)
            View.HelpLocalsExtraNotification.Active = false;
        TabNotifications();
        TellIfSentAway();
        // Lessons give prizes, which fly to their counters. Some lead to another page, which may have others, so `ShowHUD` comes again after them.
        ShowHUD();
        // A lesson would lie over the question.
        if (CurrentController == HomeViewTabViewController)
            await Board.ResumeTile(token);
        await TriggerLocalsTutorials(token);
        if (CurrentController == HomeViewTabViewController)
            await Board.AddPendingEventTokens();
        await TriggerUnlockTutorials(token);
        ShowHUD();
        // Points are shown when they have flown to the player. Among the locals that comes with their thanks.
        if (CurrentController != LocalsTab)
            _economy.PauseItemUpdatedCallbacks(Items.Experience);
        TurnToEarlyPage();
    }

    protected override async Task AfterActions(FlowStack stack, CancellationToken token)
    {
        if (IsClosing)
            return;
        HomeViewTabViewController.UpdateQuestNotification();
        if (await StaysInCity(token) && CelebratesPoints)
            await AnimateXpAndLevelUp(token);
    }

    /// Between two choices no action waits for the key.
    async Task HearBackKey(CancellationToken token)
    {
        while (true)
        {
            await Game.Until(() => Keys.Back && !FlowActions.AnyWaits, token);
            Guard.CallAll(BackKeyHeld);
            await Game.NextFrame(token);
        }
    }

    /// What holds the player on a page holds the back key too, until it has ended.
    protected override Task CustomBackAction(CancellationToken token)
    {
        if (!DisableTabChange && !IsCelebrating)
            return base.CustomBackAction(token);
        Guard.CallAll(BackKeyHeld);
        return Task.CompletedTask;
    }

    protected override async Task DefaultTabBackAction(FlowStack stack, CancellationToken token)
    {
        if (IsQuitGameOpen || Board.DismissTileInfo() || HomeViewTabViewController.ClearBoard())
            return;
        IsQuitGameOpen = true;
        bool quit;
        try
        {
            quit = await AskToQuit(stack);
            await Game.NextFrame(token);
        }
        finally
        {
            IsQuitGameOpen = false;
        }
        if (quit)
            App.AskToQuit();
    }

    async Task<bool> AskToQuit(FlowStack stack)
    {
        if (Scene.First<SaveWatch>() is { } watch && await watch.AskToQuitIfUnsaved())
            return false;
        QuitDialog.Init(Terms.Get("QuitGameTitle"), Terms.Get("QuitGameMessage"), Terms.Get("No"), Terms.Get("Yes"));
        return await QuitDialog.ConfirmRisk(stack);
    }

    /// Waits for whatever a page has begun beside the loop. False when that has taken the player to another city.
    async Task<bool> StaysInCity(CancellationToken token)
    {
        var city = _currentCityConfig;
        while (DisableTabActivation || IsCelebrating)
            await Game.NextFrame(token);
        return _currentCityConfig == city;
    }
}
