namespace Wendlow;

/// What follows when the player has stopped helping for a moment: points, perhaps a level, perhaps the end of the city.
/// It begins beside the home screen's loop, but opens screens only while the loop stands still for it, so that nothing opens over anything else.
partial class HelpCityTabViewController
{
    /// Milliseconds without a step of help until the run begins, and again until its points fly.
    const int QuietTime = 2000;

    const float ExperienceFlight = 1.5f;

    /// The first steps in a city are never interrupted by a level.
    const int StepsBeforeLevels = 4;

    CancellationTokenSource? _afterUpgradeCts;
    Task _lastPurchase = Task.CompletedTask, _experienceFlight = Task.CompletedTask;
    int _cumulativeXp;

    /// Steps that wait for their run, and runs that are under way.
    int _unsettled;

    /// She has tapped its tab while the tabs were held, and has done nothing else here since.
    TabController? _nextPage;
    Routine? _hearingTabs;

    bool _hasNewSteps, _collectingXp, _leveledUp, _wantsHomeScreen, _hasHomeScreen;

    public LocalsCelebrationViewController CelebrationScreen { get; set; } = null!;

    /// The points fly from `personItemView`.
    public async Task AfterUpgradeActions(HelpCityItemView personItemView, bool delay)
    {
        HoldTabs();
        try
        {
            WendlowUserDataManager.GetPlayerScore();
            if (delay)
                await Quiet();
            if (_hasNewSteps && !_wantsHomeScreen)
                await Collect(personItemView);
        }
        finally
        {
            ReleaseTabs();
        }
    }

    /// Ends when a level that help has brought is over, so that the page offers its actions anew.
    public async Task WaitForAfterActionsDone(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            await Game.NextFrame(Game.RunToken);
            if (!_leveledUp || _collectingXp)
                continue;
            _leveledUp = false;
            return;
        }
    }

    /// Steps in quick succession have one run between them.
    async Task Settle(HelpCityItemView row)
    {
        _nextPage = null;
        HoldTabs();
        try
        {
            _afterUpgradeCts?.Cancel();
            _afterUpgradeCts = new();
            var superseded = _afterUpgradeCts.Token;
            await Wait(QuietTime);
            if (!superseded.IsCancellationRequested)
                await AfterUpgradeActions(row, delay: true);
        }
        finally
        {
            ReleaseTabs();
        }
    }

    /// Whoever has tapped another tab by now will not help again, and wants to get there.
    async Task Quiet()
    {
        var end = Game.Time + QuietTime / 1000f;
        await Game.Until(() => _nextPage != null || Game.Time >= end, Game.RunToken);
    }

    void HoldTabs()
    {
        if (_unsettled++ == 0)
            _hearingTabs = View.Run(HearTabs);
        Home.DisableTabChange = true;
    }

    async Task HearTabs(CancellationToken token)
    {
        while (true)
            _nextPage = Home.TabControllers[await Home.GetView().WaitForAnimatedTabSwitch(token)];
    }

    void ReleaseTabs()
    {
        if (--_unsettled > 0)
            return;
        Home.DisableTabChange = false;
        _hearingTabs?.Stop();
        if (_isCurrent && _nextPage is { } page && !Home.IsLed)
            Home.LeadTo(page);
        _nextPage = null;
        if (_isCurrent && _experienceFlight.IsCompleted)
            _economy.ResumeItemUpdatedCallbacks(Home.Items.Experience, withUpdate: true);
    }

    async Task Collect(HelpCityItemView from)
    {
        var city = _cityConfig;
        _wantsHomeScreen = true;
        try
        {
            // A tutorial's path leaves the player one action only, so the loop would never stop for this one.
            await Game.Until(() => _hasHomeScreen || !_isCurrent || Stack.FlowPath.HasActiveSteps, Game.RunToken);
            _hasNewSteps = false;
            if (city != _cityConfig)
                return;
            _collectingXp = true;
            await CollectExperience(from);
            EnableButtons();
            RefreshOthers();
            if (AllCityLocalsCompleted)
                await CompleteCity();
        }
        finally
        {
            _cumulativeXp = 0;
            _collectingXp = false;
            _wantsHomeScreen = false;
        }
    }

    async Task CollectExperience(HelpCityItemView from)
    {
        // Steps that were bought while the run waited count too.
        WendlowUserDataManager.GetPlayerScore();
        // Elsewhere the home screen lets the points fly, and celebrates their levels.
        if (_cumulativeXp == 0 || !_isCurrent)
            return;
        var points = Home.Items.Experience.Create(_cumulativeXp);
        (_experienceFlight = EconomyManager.Instance.AnimateCollection(points, View, from.WorldPosition, Token, ExperienceFlight)).Forget();
        if (EverybodyIsHappy || GetCompletedAmount() < StepsBeforeLevels || !_hasHomeScreen)
            return;
        _leveledUp = await TryLevelUp(_experienceFlight);
        await Wait(200);
    }

    async Task<bool> TryLevelUp(Task waitForTask)
    {
        if (!await Home.LevelUpScreen.TryLevelUp(waitForTask, Stack, _economy, Token, -1))
            return false;
        await Home.TryOpenAvailableLoot(Token);
        if (WaitsForTutorial)
            await ChangeToBoard();
        return true;
    }

    /// The celebration comes before the ticket, which may take the player to another city.
    async Task CompleteCity()
    {
        await Task.WhenAll(Wait(600), _lastPurchase);
        var goesOn = !Home.AllCitiesUnlocked();
        if (EverybodyIsHappy)
            await Celebrate(goesOn ? Home.GetNextLockedCity() : null);
        if (_chooseCityEnabled || (_hasHomeScreen && goesOn))
            await Home.UnlockNextCity();
    }

    async Task Celebrate(CityConfig? next)
    {
        if (_cityConfig.LocationId == Home.GetLastCity().LocationId)
            TrackingListener?.OnOutOfContent();
        ShowWaysOn(View);
        View.AllCompletedStateChanger.SetStateAnimated(GetCurrentState(), View);
        AudioManager.Instance.PlayAudioClip("CityCompleted");
        if (!_hasHomeScreen)
            return;
        CelebrationScreen.Init(_cityConfig, next);
        await Stack.Push(CelebrationScreen);
    }

    async Task WaitForWishOfRun(CancellationToken token)
    {
        await Game.NextFrame(token);
        await Game.Until(() => _wantsHomeScreen, token);
    }

    async Task LendHomeScreen()
    {
        _hasHomeScreen = true;
        try
        {
            await Game.Until(() => !_wantsHomeScreen, Game.RunToken);
        }
        finally
        {
            _hasHomeScreen = false;
        }
    }
}
