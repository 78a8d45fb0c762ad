namespace Wendlow;

/// The home screen's page over the board, with the buttons that lead from there to everything else.
public sealed partial class HomeViewTabViewController : TabController<HomeTabView>
{
    Economy _economy = null!;
    bool _didUnlockTeams;

    public HomeViewController Home { get; set; } = null!;
    public EventFeatureController EventFeatureController { get; set; } = null!;
    public EventFeatureController OfferFeatureController { get; set; } = null!;
    public QuestsViewController QuestsScreen { get; set; } = null!;

    public BannerOffersHUDController BannerOffers { get; set; } = null!;

    public InviteFriendsViewController InviteFriendsScreen { get; set; } = null!;
    public LeaderboardViewController LeaderboardScreen { get; set; } = null!;

    // The points from which the buttons of these two screens are there.
    public int MinInviteProgression { get; set; }
    public int MinLeaderboardProgression { get; set; }

    public QuestSystem QuestSystem { get; private set; } = null!;
    public IReadOnlyList<CityConfig> CityConfigs { get; private set; } = [];
    public CityConfig CurrentCityConfig { get; private set; } = null!;
    public CityConfig CurrentProgressCityConfig { get; private set; } = null!;

    public void UpdateCurrentProgressCityConfig(CityConfig city) => CurrentProgressCityConfig = city;

    /// `backgroundImageCache` plays no part.
    public void Init(Economy economy, QuestSystem questSystem, CityConfig currentCityConfig, CityConfig currentProgressCityConfig,
        IReadOnlyList<CityConfig> cityConfigs, BackgroundImageCache backgroundImageCache)
    {
        _economy = economy;
        QuestSystem = questSystem;
        CurrentCityConfig = currentCityConfig;
        CurrentProgressCityConfig = currentProgressCityConfig;
        CityConfigs = cityConfigs;
        _didUnlockTeams = false;
    }

    public override void InitView(HomeTabView view)
    {
        view.TicketTarget.Init(Home.Items.TravelTicket.ItemVisualConfigs[0].MoveTargetHandle);
        InitPassport(view);
        BannerOffers.SetContainer(view.Banners);
        view.UpdateFeatures = UpdateFeatures;
        ListenToFeatures();
        UpdateUI();
        FoldOnce();
        QuestsScreen.Init(_economy, QuestSystem, CurrentCityConfig);
        UpdateQuestNotification();
    }

    public override async Task Activate(CancellationToken token)
    {
        UpdateUI();
        UpdatePassportProgress();
        if (_didUnlockTeams)
        {
            await Home.Board.DoBriefcaseUnlock();
            _didUnlockTeams = false;
        }
        Home.Board.LoadAttacks().Forget();
        await Game.NextFrame(token);
    }

    /// A level that was reached on another page may have opened tiles.
    public override void Refresh() => Home.Board.UpdateBoard().Forget();

    public override Task Deactivate(CancellationToken token)
    {
        Home.Board.DismissTileInfo();
        return Game.NextFrame(token);
    }

    public void UpdateUI()
    {
        if (!View.IsAlive())
            return;
        ShowUnlocked();
        UpdateFeatures();
        FillColumns();
    }

    public void UpdateQuestNotification()
    {
        Home.CheckDates();
        ShowQuestBadge();
    }

    /// The padlock of the briefcase on the board opens when the player comes back.
    public void OnTeamsUnlocked() => _didUnlockTeams = true;

    public Task HideUI() => View.HideUI();

    public void ShowUI() => View.ShowUI();

    public Task ShowStarDestinationUI() => View.ShowStarDestinationUI();

    public Task HideStarDestinationUI() => View.HideStarDestinationUI();

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        AddColumnActions(stack, actions);
        BannerOffers.AddActions(stack, containingController, actions, token);
        View.Banners.Active = !BannerOffers.IsEmpty() && !Home.TravelledToStarDestination;
        actions.Add(new FlowAction(PassportHUD.Button.OnClickAsync, () => stack.Push(PassportTabViewController)));
        actions.Add(new FlowAction(View.WorldButton.OnClickAsync, () => Home.OpenWorldMap(null)));
        actions.Add(new FlowAction(View.QuestsButton.OnClickAsync, async () =>
        {
            Home.CheckDates();
            await stack.Push(QuestsScreen);
            UpdateQuestNotification();
        }));
        actions.Add(new FlowAction(View.SpinWheelButton.Button.OnClickAsync, () => OpenSpinWheel(FullscreenSpinWheelItem.SpinItemState.AD)));
        actions.Add(new FlowAction(View.InviteFriendsButton.OnClickAsync, () => stack.Push(InviteFriendsScreen)));
        actions.Add(new FlowAction(View.LeaderboardButton.OnClickAsync, () => stack.Push(LeaderboardScreen)));
    }

    /// The buttons and the ticket, as the balances stand now.
    internal void ShowUnlocked()
    {
        if (!View.IsAlive())
            return;
        var points = EconomyManager.Instance.ProgressionCurrencyAmount;
        View.SpinWheelButton.SpinWheel.Active = HasSpinWheel;
        View.SpinWheelButton.UpdateNotification();
        View.InviteFriendsButton.Active = points >= MinInviteProgression;
        View.LeaderboardButton.Active = points >= MinLeaderboardProgression;

        // At the end of the world a ticket leads nowhere.
        var hasTicket = _economy.AmountOf(Home.Items.TravelTicket) > 0 && !Home.AllCitiesUnlocked();
        var choosesHerself = Home.PurchaseCityEnabled;
        View.HasTicketStateChanger.SetState(!hasTicket ? HasTicketState.None : choosesHerself ? HasTicketState.ChooseCity : HasTicketState.Default);
        View.ChooseCityEnabled.SetState(choosesHerself);
    }

    internal void ShowQuestBadge()
    {
        if (!View.IsAlive())
            return;
        QuestsScreen.GetCompletedQuests(out var dailies, out var milestones);
        View.NotificationItem.SetNotification(dailies + milestones);
    }

    /// Events and offers have no clock of their own.
    void UpdateFeatures()
    {
        EventFeatureController.Update();
        OfferFeatureController.Update();
    }
}
