namespace Wendlow;

/// What follows when the player has stopped helping for a moment: points, perhaps a level, perhaps the end of the city.
/// It begins beside the home screen's loop, but opens screens only while the loop stands still for it, so that nothing opens over anything else.
partial class HelpCityTabViewController
{
    /// Seconds without a step of help until she seems to have stopped, and then as many until the points fly.
    const float QuietTime = 2;

    const float ExperienceFlight = 1.5f;

    /// The first steps in a city are never interrupted by a level.
    const int StepsBeforeLevels = 4;

    Task _lastPurchase = Task.CompletedTask, _experienceFlight = Task.CompletedTask;
    Run _run;
    HelpCityItemView _lastHelped = null!;
    double _lastStep;
    int _cumulativeXp;

    /// She has tapped its tab while the tabs were held.
    TabController? _nextPage;

    /// The home screen's loop stands still for the run, so screens may open.
    bool _hasHomeScreen;

    /// The run has brought a level, and the page has yet to offer its actions anew.
    bool _leveledUp;

    enum Run
    {
        None,

        /// More steps may follow.
        Counts,
        AsksForScreen,

        /// No help is sold meanwhile.
        Shows,
    }

    /// She has asked for another page, so clicks on this one no longer count.
    bool IsLeaving => _nextPage != null;

    public LocalsCelebrationViewController CelebrationScreen { get; set; } = null!;

    /// The points fly from `personItemView`.
    public async Task AfterUpgradeActions(HelpCityItemView personItemView, bool delay)
    {
        WendlowUserDataManager.RefreshExperience();
        if (delay)
        {
            // Whoever has tapped another tab by now will not help again, and wants to get there.
            var end = Game.Time + QuietTime;
            await Game.Until(() => _nextPage != null || Game.Time >= end, Game.RunToken);
        }
        // Over a popup nobody would know whose points fly there.
        await Game.Until(() => !_isCurrent || Stack.CurrentViewController == Home, Game.RunToken);
        var city = _cityConfig;
        WendlowUserDataManager.RefreshExperience();
        // While the loop stands still it hears no click, so it is stopped only when there is something to show.
        if (_nextPage != null || AllCityLocalsCompleted || Home.LevelUpScreen.LevelConfig.HasClaimableTier(out _))
        {
            _run = Run.AsksForScreen;
            // A tutorial's path leaves the loop one action only, so `HoldStill` would never have its turn.
            await Game.Until(() => _hasHomeScreen || !_isCurrent || Stack.FlowPath.HasActiveSteps, Game.RunToken);
            if (city != _cityConfig)
                return;
        }
        _run = Run.Shows;
        await CollectExperience(personItemView);
        Home.Items.SurplusCash.Refresh();
        if (AllCityLocalsCompleted)
            await CompleteCity();
    }

    /// Ends when a level that help has brought is over, so that the page offers its actions anew.
    public async Task WaitForAfterActionsDone(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            await Game.NextFrame(Game.RunToken);
            if (!_leveledUp || _run == Run.Shows)
                continue;
            _leveledUp = false;
            return;
        }
    }

    /// Steps in quick succession have one run between them.
    void HasHelped(HelpCityItemView row)
    {
        (_nextPage, _lastHelped, _lastStep) = (null, row, Game.Time);
        if (_run == Run.None)
            PlayRun().Forget();
    }

    /// The tabs are held meanwhile, and hear where she wants to go.
    async Task PlayRun()
    {
        _run = Run.Counts;
        Home.DisableTabChange = true;
        var hearing = Home.HearTabs(page => _nextPage = page == this ? null : page);
        try
        {
            await Game.Until(() => IsLeaving || Game.Time >= _lastStep + QuietTime, Game.RunToken);
            await AfterUpgradeActions(_lastHelped, delay: true);
        }
        finally
        {
            _run = Run.None;
            _cumulativeXp = 0;
            Home.DisableTabChange = false;
            hearing.Cancel();
            if (_isCurrent && _nextPage is { } page && !Home.IsLed)
                Home.LeadTo(page);
            _nextPage = null;
            // The ring round the player's face waits for points that are still in the air. On another page the home screen lets it go on.
            if (_isCurrent && _experienceFlight.IsCompleted)
                _economy.ResumeItemUpdatedCallbacks(Home.Items.Experience, withUpdate: true);
        }
    }

    async Task CollectExperience(HelpCityItemView from)
    {
        // Steps that were bought while the run waited count too.
        WendlowUserDataManager.RefreshExperience();
        // Elsewhere the home screen lets the points fly, and celebrates their levels.
        if (_cumulativeXp == 0 || !_isCurrent)
            return;
        var points = Home.Items.Experience.Create(_cumulativeXp);
        (_experienceFlight = EconomyManager.Instance.AnimateCollection(points, View, from.WorldPosition, Token, ExperienceFlight)).Forget();
        if (EverybodyIsHappy || GetCompletedAmount() < StepsBeforeLevels || !_hasHomeScreen)
            return;
        // Without a level nothing holds up the next step of help.
        if (_leveledUp = await TryLevelUp(_experienceFlight))
            await Wait(0.2f);
    }

    async Task<bool> TryLevelUp(Task waitForTask)
    {
        if (!await Home.LevelUpScreen.TryLevelUp(waitForTask, Stack, _economy, Token))
            return false;
        await Home.TryOpenAvailableLoot(Token);
        if (WaitsForTutorial)
            await ChangeToBoard();
        return true;
    }

    /// The celebration comes before the ticket is shown, which may take the player to another city at once.
    async Task CompleteCity()
    {
        await Task.WhenAll(Wait(0.6f), _lastPurchase);
        if (EverybodyIsHappy)
        {
            if (_cityConfig.LocationId == Home.GetLastCity().LocationId)
                TrackingListener?.OnOutOfContent();
            ShowWaysOn(View, animated: true);
            AudioManager.Instance.PlayAudioClip("CityCompleted");
        }
        if (_hasHomeScreen)
            await CelebrateCity();
        if (!_chooseCityEnabled && (!_hasHomeScreen || Home.AllCitiesUnlocked()))
            return;
        // Who has clicked to fly on is offered no shields for this city on the way.
        _repaired &= !Home.FliesOnByItself;
        await Home.UnlockNextCity();
    }

    /// Also while somebody's place is raided, or she would be flown off without a word.
    public Task CelebrateCity()
    {
        CelebrationScreen.Init(_cityConfig, Home.AllCitiesUnlocked() ? null : Home.GetNextLockedCity(), Home.FliesOnByItself);
        return Stack.Push(CelebrationScreen);
    }

    async Task WaitUntilScreenIsNeeded(CancellationToken token)
    {
        await Game.NextFrame(token);
        await Game.Until(() => _run >= Run.AsksForScreen, token);
    }

    /// The home screen's loop stands still until the run is over.
    async Task HoldStill()
    {
        _hasHomeScreen = true;
        try
        {
            await Game.Until(() => _run == Run.None, Game.RunToken);
        }
        finally
        {
            _hasHomeScreen = false;
        }
    }
}
