namespace Wendlow;

partial class HomeViewController
{
    CityConfig? _queuedTravelCity;
    bool _shouldOpenWorldMap, _shouldLookAgain;

    /// The board changes only between rounds, so a menu or a popup leaves a wish.
    public void SetShouldOpenWorldMap() => _shouldOpenWorldMap = true;

    public void QueueTravelToCity(CityConfig? cityConfig)
    {
        if (cityConfig == null)
            return;
        _queuedTravelCity = cityConfig;
        _shouldOpenWorldMap = false;
    }

    /// Begins a new pass of the loop, since something has happened that the player's page may show.
    public void LookAgain() => _shouldLookAgain = true;

    public bool HasQueuedTravel() => _queuedTravelCity != null;

    /// Whatever is awaited comes before the first action, or a click made meanwhile would be lost.
    protected override async Task AddActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        await TriggerShieldTutorial(token);
        await FulfilWish();
        if (CurrentController == HomeViewTabViewController)
            await AskForReview();

        HUDHost.AddActions(stack, this, actions, token);
        if (CurrentController == HomeViewTabViewController)
            AddBoardDevActions(stack, actions, token);
        if (!PurchaseCityEnabled)
            actions.Add(new FlowAction(_progressionPath.WaitForUpdate, FollowProgressionPath));
        actions.Add(new FlowAction(WendlowManager.RewardedInterstitialsController.WaitForSessionRestore, () => WelcomeBack(stack)));
        actions.Add(Midnight(stack));
        AddCommonDevActions(stack, actions);
        AddButtonActions(stack, actions, token);
        AddPathActions(stack, actions);
        // Neither a wish that is left while the player does nothing nor a level that a lesson or a journey has brought waits for her next click.
        _shouldLookAgain = CelebratesPoints && LevelUpScreen.LevelConfig.HasClaimableTier(out _);
        actions.Add(new FlowAction(end => Game.Until(() => _shouldLookAgain || HasWish, end), () => { }));
        RepeatEarlyWay(actions.Token).Forget();
    }

    bool HasWish => _shouldTravelBack || _queuedTravelCity != null || _shouldOpenWorldMap;

    static async Task AskForReview()
    {
        if (!WendlowUserDataManager.SeenAppReview
            && EconomyManager.Instance.ProgressionCurrencyAmount > FirebaseManager.GetRemoteConfigIntValue("min_review_xp")
            && await ReviewHandler.RequestReview())
            WendlowUserDataManager.SeenAppReview = true;
    }

    async Task FulfilWish()
    {
        if (_queuedTravelCity is { } city)
        {
            _queuedTravelCity = null;
            await OpenWorldMap(city);
        }
        else if (_shouldOpenWorldMap)
        {
            _shouldOpenWorldMap = false;
            await OpenWorldMap(null);
        }
        // If she has just flown over the map, that has ended her visit to the far place already, and dropped this wish.
        if (_shouldTravelBack)
        {
            _shouldTravelBack = false;
            await TravelBackFromSD();
        }
    }

    void AddButtonActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        View.ShowReadyToRoll();
        actions.Add(new OnboardingFlowAction(ActionNames.RollDice, WaitForRoll, () => Roll(token))
            .AddOnboarding(View.RollDiceHighlightTransform, _onboardingCover, ArrowDirection.Down, new(0.5f, 0.7f)));

        View.PassButton.Active = Assets.Passes.TravelPass.IsActive;
        // A season may have begun since the button was dressed.
        View.RollButtonView.Refresh(null, null);
        actions.Add(new OnboardingFlowAction(ActionNames.PassButton, View.PassButton.OnClickAsync, () => OpenPass(stack)));

        actions.Add(new OnboardingFlowAction(ActionNames.Multiplier, View.MultiplierItemView.Button.OnClickAsync, () => NextMultiplier(token))
            .AddOnboarding(View.MultiplierItemView, _onboardingCover, ArrowDirection.Down, new(0.5f)));

        PlayerHUD.PlayerHUDView.ShowInfoButton(CurrentController == LocalsTab);
        actions.Add(new FlowAction(PlayerHUD.InfoButton.OnClickAsync, () => stack.Push(Tutorials.HelpingIntroduction)));
        actions.Add(new FlowAction(View.SDTravelBackButton.OnClickAsync, TravelBackFromSD));
        actions.Add(new FlowAction(View.BackToBoardButton.OnClickAsync, () => ChangeTab(HomeViewTabViewController, animated: true)));
    }

    /// These have no button here: paths from other screens lead to them.
    void AddPathActions(FlowStack stack, ForceableFlowActions actions)
    {
        actions.Add(ActionNames.CollectReceivedDice, WaitUntilCancelled, async () =>
        {
            var gift = Assets.Teams.ReceivedDiceScreen;
            await gift.Init(Items.Dice, _economy);
            await stack.Push(gift);
            Assets.Offers.TeamGifts.Refresh().Forget();
        });
        actions.Add(ActionNames.PassBannerButton, WaitUntilCancelled, async () =>
        {
            await stack.Push(Assets.Passes.PassOfferScreen);
            PlayerHUD.SetShopMode(false);
        });
        actions.Add(ActionNames.SupportACreator, WaitUntilCancelled, () => stack.Push(Assets.Codes.SupportACreatorScreen));
        foreach (var offer in OfferFeatureController.GetActiveFeatures())
            if (offer.FeatureContent is IOfferFeatureContent content && content.GetProductItems() is [var product, ..])
                actions.Add(ActionNames.OpenOffer(product.TypeName), WaitUntilCancelled, () => stack.PushOffer(offer));
    }

    Task FollowProgressionPath()
    {
        Journey.FixForProgressionPath(_progressionPath);
        return _progressionPath.GetStepInPath<CityConfig>() is { } city ? VisitCity(city) : Task.CompletedTask;
    }

    async Task WelcomeBack(FlowStack stack)
    {
        await ShowAppOpenInterstitial(stack);
        await AutoPopupManager.Instance.RecheckStreakFreezes(stack, Token);
    }

    Task ShowAppOpenInterstitial(FlowStack stack) =>
        WendlowManager.RewardedInterstitialsController.TryShowInterstitial(RewardedInterstitialsController.AppOpen, stack, Token);

    /// Who has the best pass sees its rewards; everybody else is offered a better one.
    async Task OpenPass(FlowStack stack)
    {
        if (WendlowUserDataManager.GetPassTierType() != PassTierType.Tier2)
        {
            await stack.Push(Assets.Passes.PassOfferScreen);
            return;
        }
        foreach (var pass in EventFeatureController.GetActiveFeatures().Where(feature => feature.TypeName == TravelPassEventContent.StoredName))
        {
            Assets.Passes.TravelPassScreen.Init(pass);
            await stack.Push(Assets.Passes.TravelPassScreen);
        }
    }
}
