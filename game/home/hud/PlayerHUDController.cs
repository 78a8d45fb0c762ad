namespace Wendlow;

/// The upper corners of the home screen: the player's face with her level, and the way to the menu. The balances between them have a fragment of their own.
public sealed class PlayerHUDController : FragmentController<PlayerHUDView>, IPushCloseListeningHUDFragmentController
{
    Economy _economy = null!;
    IOnboardingItem? _onboardingCover;
    bool _loaded, _shopMode;

    public CurrencyHUDController CurrencyHUD { get; set; } = null!;
    public ScriptableObjectItemConfig MainCurrencyItemConfig { get; set; } = null!;
    public MainMenuViewController MainMenuScreen { get; set; } = null!;
    public ExperienceLevelsViewController LevelsScreen { get; set; } = null!;
    public ViewLoader OnboardingViewLoader { get; set; } = OnboardingOverlay.ArrowLoader();

    public OfferFeatureContent? NoAdsOffer { get; set; }
    public EventFeatureController OfferFeatureController { get; set; } = null!;

    public PlayerHUDView PlayerHUDView => View;
    public Button NoAdsButton => View.NoAdsButton;
    public Button MainMenuButton => View.MainMenuButton;
    public Button InfoButton => View.InfoButton;
    public Button ExperienceButton => View.ExperienceButton;
    public TieredEconomyItemView XPProgressBar => View.XPProgressBar;
    public RefreshingEconomyItemView? MainCurrency => CurrencyHUD.CounterOf(MainCurrencyItemConfig);

    bool OffersNoAds => NoAdsOffer is { IsUnlocked: true } && OfferFeatureController.IsFeatureActive(NoAdsOffer.TypeName);

    public void Init(Economy economy) => _economy = economy;

    public override void InitView(PlayerHUDView view)
    {
        _loaded = true;
        _onboardingCover = OnboardingViewLoader.GetView<IOnboardingItem>();
        view.Init(_economy);
        view.SetShopMode(_shopMode);
    }

    public override Task Activate(CancellationToken token)
    {
        if (!_loaded)
            return Task.CompletedTask;
        View.Show(token).Forget();
        UpdateNotification();
        return Task.CompletedTask;
    }

    public override Task Deactivate(CancellationToken token)
    {
        if (_loaded)
            View.Hide(token).Forget();
        return Task.CompletedTask;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        UpdateNotification();
        View.ShowNoAds(OffersNoAds);
        actions.Add(new FlowAction(MainMenuButton.OnClickAsync, () => stack.Push(MainMenuScreen)));
        actions.Add(new FlowAction(NoAdsButton.OnClickAsync, () => OpenNoAds(stack)));
        actions.Add(new OnboardingFlowAction(ActionNames.ExperienceButton, ExperienceButton.OnClickAsync, () => stack.Push(LevelsScreen))
            .AddOnboarding(ExperienceButton, _onboardingCover, ArrowDirection.Up, new(0.5f)));
    }

    /// Whatever opens or closes, these corners stay as they are. Only the balances follow.
    public void OnPush(FlowStack stack, IBaseViewController screen) { }

    public void OnClose(FlowStack stack, IBaseViewController screen) { }

    public void SetShopMode(bool shopMode)
    {
        _shopMode = shopMode;
        if (View.IsAlive())
            View.SetShopMode(shopMode);
    }

    public void UpdateNotification() => CountNews().Forget();

    async Task CountNews()
    {
        var unread = await WendlowManager.DataManager.GetUnreadNews();
        if (View.IsAlive())
            View.MenuNotification.SetNotification(unread.Count);
    }

    Task OpenNoAds(FlowStack stack) =>
        OffersNoAds && !ShopViewController.ShopActive ? stack.PushOffer(OfferFeatureController.GetActiveFeature(NoAdsOffer!.TypeName)) : Task.CompletedTask;
}
