/*
 * Lets the player spend one travel ticket on an open card and hands the city to whoever pushed the
 * screen. Init has to come first: it stores the cities and settles the two flags that InitView
 * turns into ticket and button states. InternalPush then shows the cards, with an explanation if
 * she has not seen it, and waits in RunActions while the buttons run their handlers. The answer
 * travels through _chosen: Travel sets it before it closes the screen, the Close button and
 * GoToLocals leave it null.
 */
namespace Wendlow;

/// The airport, where the player gives a ticket for a city of her choice. It answers with that city, or with none.
public sealed partial class ChooseDestinationViewController : ManagedResultViewController<CityConfig?, ChooseDestinationView>, IHUDFilter
{
    const string Ambience = "AirportAmbiance";

    /// Seconds before the explanation, and in which the boarding card is made out.
    const float OnboardingDelay = 0.2f, Boarding = 1.9f;

    IReadOnlyList<CityConfig> _destinationsList = [];
    CityConfig _currentCity = null!;
    CityConfig? _chosen;
    BackgroundImageCache _images = null!;
    /// <summary>
    /// Both are settled in Init and decide only what is shown and enabled there. Whether a ticket
    /// can really be paid is decided again by Wallet.Spend in Travel.
    /// </summary>
    bool _hasTicket, _anyDestinationsLeft;

    public HomeViewController HomeViewController { get; set; } = null!;
    public OnboardingViewController ChooseDestinationOnboardingViewController { get; set; } = null!;
    public ProductBundleItemConfig RespinProduct { get; set; } = null!;
    public IProductItemFactory UnlockNowProduct { get; set; } = null!;
    public Picture DefaultBackground { get; set; } = null!;
    public IChooseCityTrackingListener? TrackingListener { get; set; }

    public MainMenuActionCommunity CommunityPageAction { get; } = new();

    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    /// <summary>
    /// The filter runs again at each use and so sees cities unlocked since, while
    /// _anyDestinationsLeft keeps the answer it had in Init.
    /// </summary>
    IEnumerable<CityConfig> Unvisited => _destinationsList.Where(city => !city.IsUnlocked);
    bool CanTravel => _hasTicket && _anyDestinationsLeft;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    /// Only a new draw is animated, whatever `showAnimation` says.
    public void Init(CityConfig currentCity, IReadOnlyList<CityConfig> cityConfigs, BackgroundImageCache backgroundImageCache, bool showAnimation)
    {
        _currentCity = currentCity;
        _destinationsList = cityConfigs;
        _images = backgroundImageCache;
        _hasTicket = Wallet.Economy.AmountOf(HomeViewController.Items.TravelTicket) > 0;
        _anyDestinationsLeft = Unvisited.Any();
    }

    public override void InitView(ChooseDestinationView view)
    {
        view.RespinPrice.Show(Wallet.Economy, RespinProduct.CreatePrice());
        // A draw makes sense only if there are more unvisited cities than it offers. Were Offered
        // 3, three unvisited cities would hide the draws and four would show them.
        view.Draws.Active = Unvisited.Count() > JourneyData.Offered;
        view.Draws.Interactive = CanTravel;
        // An empty list of destinations goes before the ticket: with nowhere left to go, the view
        // says so even to a player who holds one.
        view.HasTicketStateChanger.SetState(!_anyDestinationsLeft ? ChooseDestinationView.TicketState.NoDestinations
            : _hasTicket ? ChooseDestinationView.TicketState.Ticket
            : ChooseDestinationView.TicketState.NoTicket);
        view.AllDestinationsStateChanger.SetState(true);
        view.BackgroundImage.Fallback = DefaultBackground;
        // Not each city has to name an airport picture: a missing key gives the default value
        // instead of an exception. The fallback is set before this call for that case.
        view.BackgroundImage.Init(_images, _currentCity.ImageOptions.GetValueOrDefault("airport_background"));
        AudioManager.Instance.PlayAudioClip(Ambience);
    }

    protected override async Task<CityConfig?> InternalPush(FlowStack stack, ChooseDestinationView view, CancellationToken token)
    {
        // The field outlives a push, so without this a second visit closed without a choice would
        // answer with the city of the first.
        _chosen = null;
        await Reveal(animated: false);
        if (!_anyDestinationsLeft)
            TrackingListener?.OnShowOutOfContent();
        if (!WendlowUserDataManager.SeenChooseDestinationOnboarding)
        {
            await Game.Seconds(OnboardingDelay, token);
            // The flag below is set only after this push has been awaited, so an explanation that
            // fails with an exception is not counted as seen.
            await stack.Push(ChooseDestinationOnboardingViewController);
            WendlowUserDataManager.SeenChooseDestinationOnboarding = true;
        }

        // Handlers do not return the city themselves. They write _chosen and call Close, and the
        // lines below run once the actions have ended.
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add<ChooseDestinationItemView>(view.DestinationViewportPool.ItemViewPool.OnItemClickedAsync, Travel);
            actions.Add(new FlowAction(view.GoToLocalsButton.OnClickAsync, GoToLocals));
            actions.Add(new FlowAction(view.CommunityButton.OnClickAsync, () => CommunityPageAction.Execute(stack, token)));
            actions.Add(new FlowAction(view.LeftButton.OnClickAsync, view.PreviousItem));
            actions.Add(new FlowAction(view.RightButton.OnClickAsync, view.NextItem));
            actions.Add(new FlowAction(view.AllDestinationsButton.OnClickAsync, () => ChangeTab(allDestinations: true)));
            actions.Add(new FlowAction(view.SpinnedDestinationsButton.OnClickAsync, () => ChangeTab(allDestinations: false)));
            actions.Add(new FlowAction(view.RespinButton.OnClickAsync, Respin));
        });
        await HideDestinationCards(Shrinking, 0);
        AudioManager.Instance.StopAudioClip(Ambience);
        return _chosen;
    }

    /// Called even if the screen has failed, so that the airport's sounds always end.
    protected override void TeardownView(ChooseDestinationView view) => AudioManager.Instance.StopAudioClip(Ambience);

    /// <summary>
    /// Only the tail of NextCityIds is the present draw; ids before it belong to no open offer.
    /// With seven ids and an Offered of 3, the last three count.
    /// </summary>
    static bool IsDrawn(CityConfig city) => Journey.NextCityIds.TakeLast(JourneyData.Offered).Contains(city.CityId);

    /// Closes the screen as well, so that whoever asked for a city gets an answer: none.
    void GoToLocals()
    {
        // _chosen is not touched here, which is what makes the answer none.
        Stack.SetFlowPath(new([HomeView.WayTo(HomeView.LocalsPage)]));
        Close();
    }

    async Task Travel(ChooseDestinationItemView card)
    {
        var city = card.GetCityConfig();
        // The order matters: a closed card ends the test before Spend is reached, so tapping it
        // costs no ticket. If paying fails, the card shakes too and the screen stays open.
        if (card.GetItem().IsClosed || !Wallet.Spend(HomeViewController.Items.TravelTicket.Create(1), "Travel"))
        {
            card.ShakeAngle(4, 0.3f);
            return;
        }
        // From here on the ticket is spent, so the answer is noted before anything that takes
        // time.
        _chosen = city;
        HomeViewController.AddBoard(city, isNewCity: true);
        card.SetTravelActivated(true);
        TrackingListener?.OnTravel(city.LocationId.ToString(), chooseDestination: true, fromWorldMap: false, unlockPurchase: false);

        // The list holds still while the card is made out for 1.9 seconds. Close comes only after
        // that, because it lets InternalPush go on to shrink the cards.
        View.ScrollRect.Enabled = false;
        await Game.Seconds(Boarding, Token).Quiet();
        Close();
    }

    async Task Respin()
    {
        // The draw is all that she gets, so there are no goods to show and no `PurchaseFlow`.
        var draw = RespinProduct.Create();
        // A purchase that does not succeed leaves the draw, the tab and the cards as they were.
        if (!await Wallet.Economy.Purchase(draw, Token, "Respin"))
            return;
        // The new ids have to be in the journey before Reveal, since IsDrawn reads them from
        // there.
        Journey.DrawNextCityIds(_destinationsList);
        View.AllDestinationsStateChanger.SetStateAnimated(true, View);
        await Reveal(animated: true);
        // Only the other tab shows which cities were drawn.
        await ChangeTab(allDestinations: false);
    }
}
