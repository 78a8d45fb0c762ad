namespace Wendlow;

/// The screen from which everything else is reached, and to which everything leads back.
public sealed partial class HomeViewController : TabViewController<HomeView>, IHUDFilter, IAllCurrenciesHUDFilter
{
    Economy _economy = null!;
    QuestSystem _questSystem = null!;
    ProgressionPath _progressionPath = null!;
    int _suspensions;
    bool _uiVisible;

    public IHomeViewTrackingListener? TrackingListener { get; set; }
    public Assets Assets { get; set; } = null!;
    public EconomyAssets Items => Assets.Items;
    public BoardViewController Board { get; set; } = null!;

    public HUDController HUDHost { get; set; } = null!;
    public CurrencyHUDController CurrencyHUD { get; set; } = null!;
    public PlayerHUDController PlayerHUD { get; set; } = null!;
    public QuestProgressionHUDController QuestProgressionHUD { get; set; } = null!;

    public CollectiblesTabViewController CollectiblesTab { get; set; } = null!;
    public HelpCityTabViewController LocalsTab { get; set; } = null!;
    public HomeViewTabViewController HomeViewTabViewController { get; set; } = null!;
    public TeamsTabViewController TeamsTab { get; set; } = null!;
    public ShopTabViewController ShopTab { get; set; } = null!;

    public EventFeatureController EventFeatureController { get; set; } = null!;
    public EventFeatureController OfferFeatureController { get; set; } = null!;

    public BackgroundImageCache CityImageCache => WendlowManager.StoredImageCache;
    public BackgroundImageCache CurrentCityImageCache => CityImageCache;
    public AudioCache CityAudioCache => WendlowManager.AudioCache;

    public void Init(WendlowDataManager dataManager, Economy economy, QuestSystem questSystem, ProgressionPath progressionPath)
    {
        ApplicationInitializer.InitializeAfterSceneLoad();
        _cityConfigList = progressionPath.GetStepInPath<RemoteCityConfigList>()!;
        _currentCityConfig = null;
        _economy = economy;
        _lastAnimatedXP = 0;
        _uiVisible = false;
        _questSystem = questSystem;
        _progressionPath = progressionPath;
        DisableTabActivation = false;
        CityImageCache.Clear();
        CityAudioCache.Clear();

        HUDHost.Init();
        PlayerHUD.Init(economy);
        CurrencyHUD.Init(economy);
        QuestProgressionHUD.Init(questSystem, economy);
        questSystem.SetupQuestFollower(QuestProgressionHUD);
        Board.Init(dataManager, economy, questSystem);
        Assets.Landmarks.LandmarkRun.Init(dataManager, economy, questSystem);
        Assets.Outreach.InviteFriendsScreen.Init(economy, questSystem);
        PlayerHUD.LevelsScreen.Init(economy);
        HomeViewTabViewController.SpinViewController.Init(economy);
        TeamChat.Init(economy);
        Assets.Teams.TeamActivity.Init(economy);
        AutoPopupManager.Instance.Init(AutoPopups);

        TravelledToStarDestination = false;
        if (progressionPath.GetStepInPath<CityConfig>() == null)
            progressionPath.Unpack();
        if (WendlowUserDataManager.WasFirstStart)
        {
            StartNewJourney();
            Wallet.ReportGot(Items.StartBundle.Create(1), "New journey");
        }
        RejoinCityEvent(force: false).Forget();
    }

    public override void InitView(HomeView view)
    {
        base.InitView(view);
        _onboardingCover = OnboardingViewLoader.GetView<IOnboardingItem>();
        view.MaySwipe = () => !DisableTabChange && !DisableTabSwipeChange;
        ShowMultiplier(animate: false);
        _economy.RegisterTypedItemUpdatedCallback(Items.Dice, OnDiceChanged);
        _economy.RegisterItemUpdatedCallback(OnBalanceChanged);
        Scene.First<CameraViewController>()?.SetTargetTransform(view.GetCenterTransform());
        view.FindSpinWheel = () => Board.BoardGame?.SpinWheelItem;
        view.Init(_economy);
        view.RollButtonView.Init();
    }

    public bool LeadsToMore => true;

    public HomeView GetView() => View;

    public void RefreshUI() => View.RefreshUI();

    public void ForceRefreshDaily() => Board.RefreshDailyQuestion(null).Forget();

    public void OnTeamsUnlocked() => HomeViewTabViewController.OnTeamsUnlocked();

    /// A page that needs the room for itself says so, and so does whatever plays on the board.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments()
    {
        IEnumerable<BaseFragmentViewController> fragments = CurrentController is IHUDFilter page ? page.GetActiveFragments()
            : CurrentController == HomeViewTabViewController ? [.. DestinationFragments, CurrencyHUD, PlayerHUD, QuestProgressionHUD, Board]
            : [.. DestinationFragments, CurrencyHUD, PlayerHUD, Board];
        return _suspensions > 0 && !_uiVisible ? fragments.Except([PlayerHUD, QuestProgressionHUD]) : fragments;
    }

    /// Leaves the room to something that plays on the board, and comes back whatever becomes of it. Of calls inside each other the outermost counts.
    public Task PublicSuspend(Func<Task> action) => Suspend(action);

    /// Brings the screen back, also before the one who sent it away has finished.
    public Task ActivateUI()
    {
        DisableTabActivation = false;
        if (_uiVisible)
            return Task.CompletedTask;
        _uiVisible = true;
        ShowHUD();
        // A popup that has stayed open names its own counters.
        if (Stack.CurrentViewController is { } top and ICurrencyHUDFilter)
            HUDHost.OnPush(Stack, top);
        return base.Show(Token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        _uiVisible = false;
        await base.Hide(token);
        await HUDHost.Unload(token);
    }

    /// The pages keep their views: they are back in a moment.
    protected override Task Suspend(CancellationToken token)
    {
        // Who has read a card meanwhile no longer thinks of her click.
        _early = null;
        if (_suspensions++ > 0 && !_uiVisible)
            return Task.CompletedTask;
        _uiVisible = false;
        HUDHost.SetActiveFragments(GetActiveFragments());
        return View.Hide(token);
    }

    protected override async Task Resume(CancellationToken token)
    {
        if (--_suspensions > 0 || IsClosing)
            return;
        await EnsureBoard();
        await ActivateUI();
    }

    protected override void TeardownView(HomeView view)
    {
        _economy.UnregisterTypedItemUpdatedCallback(Items.Dice, OnDiceChanged);
        _economy.UnregisterItemUpdatedCallback(OnBalanceChanged);
        if (AudioManager.IsCreated)
            AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music);
        CityImageCache.Clear();
        base.TeardownView(view);
    }

    void ShowHUD()
    {
        HUDHost.SetActiveFragments(GetActiveFragments());
        CurrencyHUD.SetAllCurrenciesVisible();
    }
}
