namespace Wendlow;

partial class HomeViewController
{
    const float TicketFlight = 1.5f;

    public ProfileCharacterSelectionPopupViewController CharacterSelection { get; set; } = null!;

    /// Covers the window while another city is laid out.
    public ViewLoader LoadingViewLoader { get; } = ViewLoader.Template(() => new LoadingView());

    /// The player chooses her next city herself. It holds as long as a city is on the table, or its ticket could be paid twice.
    internal bool PurchaseCityEnabled { get; private set; }

    /// Where the game chooses her cities, a new ticket may take her on at once.
    internal bool FliesOnByItself => !PurchaseCityEnabled && FirebaseManager.GetRemoteConfigBoolValue("OpenWorldMapAfterTicket");

    /// Who has left the celebration by Escape stays for now. The map has her ticket.
    bool WantsToFlyOn => FliesOnByItself && !LocalsTab.CelebrationScreen.WasLeftByBackKey;

    LoadingView LoadingView => LoadingViewLoader.GetView<LoadingView>()!;

    int Tickets => _economy.AmountOf(Items.TravelTicket);

    /// Everybody in the city is happy: the player gets her ticket. Unless she chooses her cities herself, she sees it fly to the map.
    public async Task UnlockNextCity()
    {
        var choosesHerself = PurchaseCityEnabled;
        DisableTabActivation = true;
        try
        {
            if (choosesHerself || Tickets < 1)
                GiveTicket();
            if (choosesHerself)
                return;
            View.ShowRolling();
            await ChangeTab(HomeViewTabViewController, animated: true);
            ShowBadges();
            await Tutorials.TicketTriggerHandle.Trigger(Token);
            await EconomyManager.Instance.AnimateCollection(Items.TravelTicket.Create(1), View.GetCenterTransform(), default, Token, TicketFlight,
                onComplete: HomeViewTabViewController.UpdateUI);
            if (WantsToFlyOn)
                await OpenWorldMap(null);
        }
        finally
        {
            DisableTabActivation = false;
        }
    }

    /// Puts the city on the table, without a flight. Whoever does not want that to be seen closes the clouds first.
    public async Task VisitCity(CityConfig itemCityConfig)
    {
        Board.StopCityAudio();
        SetDestination(itemCityConfig);
        await LoadVisitedBoard(itemCityConfig);
        HomeViewTabViewController.UpdatePassportProgress();
    }

    /// The city rises out of the table and welcomes the player.
    public Task AirplaneBoardArrival(CancellationToken token, bool firstStart) => Task.WhenAll(View.Hide(token), Board.BoardGame.PlayerArriveAnimation(
        Token, firstStart, firstStart ? () => IntroduceCity(first: true) : null, firstStart ? null : () => IntroduceCity(first: false)));

    /// After the first welcome it is the start that brings the buttons.
    async Task IntroduceCity(bool first)
    {
        if (first)
        {
            await Stack.Push(CharacterSelection);
            Board.BoardGame.UpdateProfile();
        }
        ShowBadges();
        var introduction = Assets.Cities.LocalsIntroduction;
        introduction.Init(_currentCityConfig!, View.TabBar.GetTabButton(GetTabControllerIndex(LocalsTab)), CityImageCache, first);
        introduction.ActivateUI = first ? null : () => ActivateUI().Forget();
        await Stack.Push(introduction);
    }

    internal void GiveTicket() => Wallet.Earn(Items.TravelTicket.Create(1), "City completed");

    /// Where she is if the game closes on the way. 0 is the newest city, until `LoadVisitedBoard` writes the number of the one that it lays out.
    static void SetDestination(CityConfig city)
    {
        var isNewest = Journey.CompletedBoards.LastOrDefault()?.BoardId == city.CityId;
        if (isNewest)
            Log.Info("Travelling back to current");
        WendlowUserDataManager.CurrentCityId = isNewest ? 0 : city.CityId;
    }
}
