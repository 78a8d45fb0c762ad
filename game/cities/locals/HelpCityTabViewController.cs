namespace Wendlow;

/// Where the player spends what she has earned: on those who live in the city. When everybody is happy, the journey goes on.
public sealed partial class HelpCityTabViewController : TabController<HelpCityTabView>
{
    readonly BackgroundImageCache _images = new(cacheLocally: true);
    Economy _economy = null!;
    CityConfig _cityConfig = null!;
    CityConfig? _shownCity;
    HelpCityCostChain _costChain = new();
    IReadOnlyList<HelpCityPersonItemConfig> _locals = [];
    OnboardingArrow? _onboardingArrow;
    bool _initialized, _isStartingCity, _chooseCityEnabled, _isCurrent;

    /// She has paid for a repair, so she is offered shields when she leaves the page, unless she flies on.
    bool _repaired;

    public HomeViewController Home { get; set; } = null!;
    public IHelpCityTabTrackingListener? TrackingListener { get; set; }
    public EndStateViewController EndStateScreen { get; set; } = null!;
    public TravelPassEventContent PassEventContent { get; set; } = null!;

    /// Finds the tutorials' arrow.
    public ViewLoader? OnboardingItemViewLoader { get; set; }

    /// Shields for sale, to whoever has just paid for a raid.
    public OfferFeatureContent? NoCapLifebuoyOffer { get; set; }

    /// The next time the page opens, it points at the cheapest step.
    public bool ForceArrow { get; set; }

    IReadOnlyList<HelpCityItemView> Rows => View.HelpCityItemPreviewPool.GetItemViews();
    IReadOnlyList<HelpCityBuyButtonItemView> BuyButtons => View.BuyHelpCityItemViewPool.GetItemViews();
    CityConfig ProgressionCity => Home.GetCurrentProgressCity() ?? _cityConfig;

    public void Init(Economy economy, CityConfig cityConfig, bool canChooseCity)
    {
        _economy = economy;
        _cityConfig = cityConfig;
        _costChain = cityConfig.HelpCityCostChain;
        _locals = cityConfig.HelpCityPersonItemConfigs;
        _isStartingCity = cityConfig == WendlowManager.Cities[0];
        _chooseCityEnabled = canChooseCity;
        _repaired = false;
        _initialized = true;
    }

    public override void InitView(HelpCityTabView view)
    {
        if (!_initialized)
            return;
        if (_locals.Count == 0)
        {
            Log.Error("No Help City Person Configs found for city " + _cityConfig.CityName);
            return;
        }
        Fill(view);
        view.ShowFirstLocal();
        _onboardingArrow = OnboardingItemViewLoader?.GetView<OnboardingArrow>();
    }

    public override async Task Activate(CancellationToken token)
    {
        _isCurrent = true;
        _pendingOnboarding = false;
        View.Active = true;
        KolvaneTrackingController.Instance?.LogEvent("Activated_Locals_Tab");
        // The player may have travelled or been raided since.
        Fill(View);
        if (AllCityLocalsCompleted || !(Home.ShowLocalsReminder || ForceArrow))
            HideReminderArrows();
        else
            GetCheapestUpgradeBuyButtonItemView()?.ReminderArrow.Active = true;
        ForceArrow = false;
        View.Activate();
        await Game.NextFrame(token);
        foreach (var row in Rows)
            (row.Config.IsAttacked ? View.ShowEmojiReaction(row, sad: true) : View.HideEmojiReaction(row)).Forget();
        Home.Board.ResetDiceRollsSinceAffordHelpLocal();
    }

    public override async Task Deactivate(CancellationToken token)
    {
        _isCurrent = false;
        if (View.IsAlive())
        {
            Rest();
            View.HideFlights();
        }
        await Game.NextFrame(token);
        if (!_repaired)
            return;
        _repaired = false;
        await OfferLifebuoys();
    }

    /// The large pictures are let go.
    public override Task Clear(CancellationToken token)
    {
        foreach (var row in View.IsAlive() ? Rows : [])
            row.BackgroundImage.Active = false;
        return Task.CompletedTask;
    }

    /// Somebody may have been raided or repaired, or need no more help.
    public override void Refresh()
    {
        foreach (var row in Rows)
            row.ShowRaid();
        foreach (var button in BuyButtons)
        {
            button.AttackedStateChanger.SetState(button.Config.IsAttacked);
            Enable(button);
        }
        // After the last help the thanks come first.
        if (_run == Run.None && View.AllCompletedStateChanger.CurrentState != GetCurrentState())
            ShowWaysOn(View);
    }

    public void SetProgressBarHighlightAnimationActive(bool active)
    {
        View.ProgressBarHighlightContent.Active = active;
        View.ProgressBarHighlightAnimation.Enabled = active;
    }

    void Fill(HelpCityTabView view)
    {
        view.HelpCityItemPreviewPool.SetForEach(_locals.Reverse(), (local, row) =>
        {
            row.Init(_economy, local);
            row.Init(local);
        });
        view.BuyHelpCityItemViewPool.SetForEach(_locals, (local, button) =>
        {
            button.Init(_economy, local);
            button.Init(local, _costChain);
            button.SetRepairText(_cityConfig.RepairCost.GetEconomyItem());
            button.CashEconomyItemView.Init(_economy, Home.Items.Cash);
            button.Invites = _isCurrent;
            Enable(button);
        });
        view.SetupTicketSlider(_economy);
        ShowWaysOn(view);
        // In another city the list begins with the first local, who stands at its foot.
        if (_shownCity != _cityConfig)
            view.ScrollRect.Position = Vector2.Zero;
        _shownCity = _cityConfig;
    }

    void ShowWaysOn(HelpCityTabView view, bool animated = false)
    {
        var next = Home.GetNextLockedCity() ?? _cityConfig;
        var state = GetCurrentState();
        view.GoBackCityImage.Init(_images, ProgressionCity.BackgroundImageReference);
        (_chooseCityEnabled ? view.NextCityIcon : view.NextCityImage).Init(_images, next.BackgroundImageReference);
        view.NextCityNameText.BackgroundInnerColor = next.CityColorScheme;
        view.NextCityNameText.SetText(next.CityName);
        view.NextCityCountryText.BackgroundInnerColor = next.CityColorScheme;
        view.NextCityCountryText.SetText(next.CountryName);
        view.NextCityButton.Text = Terms.Format("HelpCityPerson/Travel", next.CityName);
        view.TravelButton.Text = _chooseCityEnabled ? Terms.Get("HelpCityPerson/Airport") : view.NextCityButton.Text;
        view.TravelBackText = Terms.Format("HelpCityPerson/TravelBack", ProgressionCity.CityName);
        view.HasWayBack = ProgressionCity != _cityConfig;
        var leadsOn = !view.HasWayBack && !Home.AllCitiesUnlocked();
        view.ShowGoal(Terms.Format(leadsOn ? "HelpCityPerson/Ticket" : "HelpCityPerson/LastCity", next.CityName, _cityConfig.CityName), leadsOn);
        view.CompletionText = Terms.Format(state switch
        {
            _ when view.HasWayBack => "HelpCityPerson/EverybodyHappy",
            CompletionState.AllCompleted => "HelpCityPerson/WorldHappy",
            _ => "HelpCityPerson/TicketReady",
        }, next.CityName, _cityConfig.CityName);
        view.AllCompletedStateChanger.SetStateAnimated(state, animated ? view : null);
    }

    /// Somebody who is happy can still need a repair.
    void Enable(HelpCityBuyButtonItemView button) => button.Button!.Enabled = !Completed(button.Config) || button.Config.IsAttacked;

    void HideReminderArrows()
    {
        foreach (var button in BuyButtons)
            button.ReminderArrow.Active = false;
    }

    /// Called when she leaves the page: nothing here moves while another one is shown.
    void Rest()
    {
        HideReminderArrows();
        Home.PlayerHUD.PlayerHUDView.ShowInfoButton(false);
        foreach (var button in BuyButtons)
            button.Invites = false;
    }

    Task OfferLifebuoys() => NoCapLifebuoyOffer is { IsAffordable: true } offer
        ? Stack.PushOfferIfOnSale(Home.OfferFeatureController, offer)
        : Task.CompletedTask;
}
