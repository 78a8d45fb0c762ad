namespace Wendlow;

/// From the splash to the first roll.
partial class HomeViewController
{
    /// Seconds after her first landing in which a newcomer may look round.
    const float FirstLook = 0.3f;

    public AutoPopupSettings AutoPopups { get; set; } = null!;

    /// A new traveller sets out with the same things, whatever is left of an interrupted first start.
    public void StartNewJourney()
    {
        var things = Items.StartBundle.ChildItems();
        if (things.All(item => _economy.AmountOf(_economy.GetFactory(item.TypeName)) == item.Amount))
            return;
        foreach (var item in things)
            if (_economy.GetItem(_economy.GetFactory(item.TypeName)) is { Amount: > 0 } held)
                _economy.RemoveItem(held);
        _economy.AddItem(Items.StartBundle.Create(1));
    }

    protected override async Task Show(CancellationToken token)
    {
        View.Active = false;
        await WaitForActivation(Token);
        await HUDHost.Load(Stack, Token);
        Stack.AddFlowListener(this);
        CurrencyHUD.SetAllCurrenciesVisible();
        // The pages stay away until the board is laid out and the first lessons have had their turn.
        await base.Hide(Token);

        Journey.MigrateToSameList();
        Journey.RemoveSaveDataDuplicates();
        var firstStart = WendlowUserDataManager.WasFirstStart;
        WendlowManager.RewardedInterstitialsController.ReadyToGo = true;
        if (firstStart)
        {
            Journey.AddBoardToSaveData(GetCityConfigs()[0], setIsNewCity: false, clearDrawnCities: true);
            WorldMapScreen.Preload(GetCityConfigs()).Forget();
        }
        await LoadVisitedBoard(WendlowUserDataManager.GetCurrentCityConfig());
        if (firstStart)
            await BeginJourney();
        else
        {
            Assets.Startup.Splash.Close();
            // The game may have closed on the flight.
            await LandIfNew();
        }
        Board.BoardCamera.Reset();
        Board.ShowPiece();

        await TriggerStartTutorials();
        if (!_uiVisible)
            await base.Show(Token);
        HomeViewTabViewController.UpdatePassportProgress();
        Log.Info($"The home screen came after {App.Age.TotalMilliseconds:F0} ms.");
        if (firstStart)
            await Game.Seconds(FirstLook, Token);
        // Where nothing is drawn, nobody waits under the clouds for the map.
        else if (Window.IsOpen)
            WorldMapScreen.Preload(GetCityConfigs()).Forget();
        TabNotifications();
        await MakeUp();
    }

    /// The game may have closed before a level was celebrated, a pack opened, or the ticket used.
    async Task MakeUp()
    {
        await Guard.Await("A level could not be celebrated.", () => TryLevelUp(Task.CompletedTask, Token));
        // A popup would keep a blurred copy of what is left of the splash behind it.
        await Game.Until(() => Scene.First<SplashView>() == null, Token);
        await AutoPopupManager.Instance.ShowAutoPopups(Stack, Token, AutoPopupManager.Startup, null);
        await Guard.Await("What she has won could not be opened.", () => TryOpenAvailableLoot(Token, atStart: true));
        if (Tickets > 0 && LocalsTab.AllCityLocalsCompleted && !AllCitiesUnlocked() && FliesOnByItself)
        {
            await LocalsTab.CelebrateCity();
            await Tutorials.TicketTriggerHandle.Trigger(Token);
            if (WantsToFlyOn)
                SetShouldOpenWorldMap();
        }
    }

    /// The first time the player comes in over the map of the world. Whoever closes the game on the way flies again.
    async Task BeginJourney()
    {
        try
        {
            await PrepareMap();
            WorldMapScreen.InitGameStart();
            await Stack.Push(WorldMapScreen);
            Token.ThrowIfCancellationRequested();
            Assets.Startup.Splash.Close();
            // What she sets out with is not earned, so no quest may count it.
            HomeViewTabViewController.QuestsScreen.EndDailyQuests();
            StartNewJourney();
            HomeViewTabViewController.QuestsScreen.SetupDailyQuests();
            await Land(firstStart: true);
            WendlowUserDataManager.WasFirstStart = false;
        }
        finally
        {
            await LoadingView.Hide(default);
        }
    }
}
