/*
 * Keeps an index into a list of cities, shows the city there, and trades its fully explored
 * landmarks for progress items. The Init that takes the cities comes first, then the one with the
 * journey, which sets the index, and then InitView. Activate shows the city and runs the trade,
 * while the arrows go through Step and only show. ShowCity also decides which pictures are held,
 * and Deactivate gives them back.
 */
namespace Wendlow;

/// A page for developers that leafs through the cities, and turns each landmark that has been explored to its end into a step of progress.
public sealed class CityTabController : TabController<CityTabView>
{
    /// From this step on, each one also shows the road of the journey.
    const int Goal = 7;

    IReadOnlyList<CityConfig> _cityConfigs = [];
    Economy _economy = null!;
    int _currentCityIndex = -1;

    public CityCompletedViewController CityCompletedViewController { get; set; } = null!;
    public IItemFactory CityProgressItemConfig { get; set; } = null!;
    public CreateBlurredSpriteAsset CreateBlurredSpriteAsset { get; set; } = null!;

    CityConfig? CurrentCity => _cityConfigs.ElementAtOrDefault(_currentCityIndex);
    /// <summary>
    /// Made at first use and not at construction, because CreateBlurredSpriteAsset is set from
    /// outside after the constructor has run.
    /// </summary>
    BorrowedPictures Pictures => field ??= new(CreateBlurredSpriteAsset, WendlowManager.StoredImageCache);

    public void Init(IReadOnlyList<CityConfig> cityConfigs, Economy economy)
    {
        _cityConfigs = cityConfigs;
        _economy = economy;
    }

    public void Init(JourneyData journeyData)
    {
        if (_cityConfigs is not { Count: > 0 })
        {
            Log.Error("CityTabController: CityConfigs not set");
            return;
        }
        // Starts at the city of the last completed board. If that is the fourth city the index is
        // 3; when no city matches, FindIndex gives -1 and Max turns it into 0.
        _currentCityIndex = Math.Max(0, _cityConfigs.ToList().FindIndex(city => city.CityId == journeyData.CompletedBoards.LastOrDefault()?.BoardId));
    }

    public override void InitView(CityTabView view)
    {
        view.Init(_economy);
        if (CurrentCity is { } city)
            view.LoadCity(city);
    }

    public override async Task Activate(CancellationToken token)
    {
        View.Active = true;
        await ShowCity(token);
        foreach (var sight in CurrentCity?.SightItems ?? [])
        {
            // A landmark without a stored item counts as a new one with amount 0. Those already
            // collected or still below MaxAmount are passed over.
            if ((_economy.GetItem(sight) ?? sight.Create(0)) is not SightItem { Collected: false } item || item.Amount < sight.MaxAmount)
                continue;
            // Marked and stored before the reward is awaited, so that a later Activate does not
            // pay for the same landmark again, even if the animation was cancelled.
            item.Collected = true;
            _economy.UpdateItem(item);
            await AddAndShowRewards(CityProgressItemConfig.Create(1), View.GetSightsItemView(item), token);
        }
    }

    public override Task Deactivate(CancellationToken token)
    {
        if (View.IsAlive())
            View.Active = false;
        Pictures.GiveBack();
        return Task.CompletedTask;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add(new FlowAction(View.RightArrow.OnClickAsync, () => Step(1, token)));
        actions.Add(new FlowAction(View.LeftArrow.OnClickAsync, () => Step(-1, token)));
    }

    /// <summary>
    /// The balance is read after the item has been added: with 6 before and 1 added it is 7, which
    /// reaches Goal and pushes the completed view. A balance of 8 does so too.
    /// </summary>
    public async Task AddAndShowRewards(IEconomyItem item, Node? fromTransform, CancellationToken token)
    {
        Wallet.ReportGot(item, "Sight reward");
        await EconomyManager.Instance.AnimateCollectionAndAddItem(item, fromTransform, default, token);
        if (_economy.AmountOf(_economy.GetFactory(item.TypeName)) >= Goal)
            await Stack.Push(CityCompletedViewController);
    }

    public bool CityIndexInbounds(int index) => index >= 0 && index < _cityConfigs.Count;

    Task Step(int by, CancellationToken token)
    {
        if (!CityIndexInbounds(_currentCityIndex + by))
            return Task.CompletedTask;
        _currentCityIndex += by;
        return ShowCity(token);
    }

    async Task ShowCity(CancellationToken token)
    {
        if (CurrentCity is not { } city)
            return;
        // The stamps are unloaded before the pictures go back, so that they do not go on showing
        // what is no longer held.
        View.Stamps.Unload();
        Pictures.GiveBack();
        // Only a city other than the current one needs borrowed pictures. Cancelling ends the wait
        // here, before the view is filled.
        if (!city.IsCurrentCity)
            await Pictures.Borrow(city).WaitAsync(token);
        View.LoadCity(city);
        View.LeftArrow.Enabled = CityIndexInbounds(_currentCityIndex - 1);
        View.RightArrow.Enabled = CityIndexInbounds(_currentCityIndex + 1);
    }
}
