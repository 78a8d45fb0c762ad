/*
 * Lists the cities that have no save data yet and ends with the one she takes, or with null if she
 * closes. InitView keeps them in catalogue order; a change of sort mode or direction rebuilds the
 * sorted list from that order and filters it into the view. Travel takes the next city without a
 * payment, while a row goes through PurchaseProduct, whose callback records the city. Both paths
 * meet in Choose, and InternalPush returns what it stored.
 */
namespace Wendlow;

/// The cities that she has not been to: the next one is free, any other has a price. The answer is the one she takes.
public sealed class PurchaseCityViewController : ManagedResultViewController<CityConfig?, PurchaseCityView>, ICurrencyHUDFilter
{
    const string PaymentType = "Purchase City";

    // The order of the catalogue, which counts as that of popularity.
    List<CityConfig> _originalOrder = [];
    List<CityConfig> _sortedCities = [];
    CityConfig? _nextCity, _selectedCity;
    string _currentSearchTerm = "";
    SortMode _currentSortMode;
    bool _isDescending;

    public enum SortMode
    {
        Popularity = 0,
        Country = 1,
    }

    public ProductBundleItemConfig BuyCityProduct { get; set; } = null!;
    public ProductBundleItemConfig FreePriceProduct { get; set; } = null!;
    public HomeViewController HomeViewController { get; set; } = null!;
    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];

    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public override void InitView(PurchaseCityView view)
    {
        _selectedCity = null;
        _currentSearchTerm = "";
        _isDescending = false;
        _currentSortMode = SortMode.Popularity;
        // A city is open for purchase while SaveDataForCity gives null for it. The filter keeps
        // the order of GetCityConfigs, on which both the next city and the popularity order rest.
        _originalOrder = [.. HomeViewController.GetCityConfigs().Where(city => Journey.SaveDataForCity(city.CityId) == null)];
        _nextCity = _originalOrder.FirstOrDefault();
        // Leaving here skips the subscriptions below. The removals in TeardownView then do
        // nothing, since removing an absent handler has no effect.
        if (_nextCity == null)
        {
            Log.Error("No locked cities available for purchase.");
            Close();
            return;
        }
        view.ClearSearch();
        view.Init([_nextCity], BuyCityProduct, FreePriceProduct);
        view.OnSearchChanged += ApplyFilter;
        view.SortModeButtonClicked += ToggleMode;
        view.SortDirectionButtonClicked += ToggleDirection;
        // Fills the list for the first time. _nextCity must be set by now, because ApplyFilter
        // hands it to the view.
        ApplySorting();
    }

    protected override async Task Show(CancellationToken token)
    {
        View.Active = false;
        await Game.Seconds(0.1f, token);
        await base.Show(token);
    }

    protected override async Task<CityConfig?> InternalPush(FlowStack stack, PurchaseCityView view, CancellationToken token)
    {
        await RunActions(actions =>
        {
            actions.Add("Travel", view.TravelButton.OnClickAsync, () => Choose(_nextCity));
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add<PurchaseCityScrollerItem>(view.ScrollerPool.OnItemClickedAsync, row => HandlePurchaseAsync(view, row, token));
        });
        return _selectedCity;
    }

    protected override void TeardownView(PurchaseCityView view)
    {
        view.OnSearchChanged -= ApplyFilter;
        view.SortModeButtonClicked -= ToggleMode;
        view.SortDirectionButtonClicked -= ToggleDirection;
    }

    void ToggleMode()
    {
        _currentSortMode = _currentSortMode == SortMode.Popularity ? SortMode.Country : SortMode.Popularity;
        ApplySorting();
    }

    void ToggleDirection()
    {
        _isDescending = !_isDescending;
        ApplySorting();
    }

    void ApplySorting()
    {
        // Both branches copy, so Reverse leaves the catalogue order alone. OrderBy is stable: with
        // A (France), B (France), C (Chile), sorting by country gives C, A, B, and descending
        // gives B, A, C.
        _sortedCities = _currentSortMode == SortMode.Country
            ? [.. _originalOrder.OrderBy(city => city.CountryName, StringComparer.OrdinalIgnoreCase)]
            : [.. _originalOrder];
        if (_isDescending)
            _sortedCities.Reverse();
        ApplyFilter(_currentSearchTerm);
    }

    void ApplyFilter(string? searchTerm)
    {
        _currentSearchTerm = searchTerm ?? "";
        if (!View.IsAlive())
            return;
        // A blank term keeps the whole list. Any other is compared as typed, without trimming, and
        // may stand anywhere in the city's or the country's name.
        var matching = _sortedCities.FindAll(city => string.IsNullOrWhiteSpace(searchTerm) || Matches(city.CityName) || Matches(city.CountryName));
        View.RefreshList(_nextCity!, matching);
        View.DisplayNoResults(_sortedCities.Count > 0 && matching.Count == 0);
        View.SetSortingStatus(_isDescending, _currentSortMode, Terms.Get(_currentSortMode == SortMode.Country ? "Country" : "Popularity"));

        bool Matches(string? name) => name?.Contains(_currentSearchTerm, StringComparison.OrdinalIgnoreCase) == true;
    }

    async Task HandlePurchaseAsync(PurchaseCityView view, PurchaseCityScrollerItem itemView, CancellationToken token)
    {
        if (itemView.City is not { } city || itemView.ProductConfig?.Create(1) is not IProductItem product)
            return;
        itemView.PurchaseButton.Enabled = false;
        view.DisplayLoading(true);
        try
        {
            // Paid is only handed over here, so the city is recorded when PurchaseProduct calls it
            // and not merely because the await ends.
            await WendlowManager.PurchaseProduct(Paid, product, token, paymentData: new(PaymentType, city.CityName, product.TrackingPaymentType));
        }
        finally
        {
            // Runs after failure and cancellation too, so the loading display cannot stay on.
            view.DisplayLoading(false);
            if (itemView.PurchaseButton.Shown)
                itemView.RefreshPurchaseState();
        }

        Task Paid()
        {
            // A city that already has save data keeps it; only one without gets a new board.
            if (Journey.SaveDataForCity(city.CityId) == null)
                Journey.AddBoardToSaveData(city, setIsNewCity: true, clearDrawnCities: false);
            Choose(city);
            return Task.CompletedTask;
        }
    }

    void Choose(CityConfig? city)
    {
        // The result is stored before Close, since InternalPush reads it as soon as the actions
        // end.
        _selectedCity = city;
        Close();
    }
}
