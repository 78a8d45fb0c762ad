namespace Wendlow;

/// Shows the road of all cities, and takes the player to the one that she picks. Nothing opens it in play: there she travels on the map.
public sealed class WorldViewController : ManagedViewController<WorldView>, IHUDFilter
{
    ProgressionPath _progressionPath = null!;
    CityConfig _currentCityConfig = null!;
    BackgroundImageCache? _backgroundImageCache;

    /// Not needed so far: the page shows no counters.
    public HUDController HUDViewController { get; set; } = null!;

    public HomeViewController HomeViewController { get; set; } = null!;
    public HomeViewTabViewController HomeViewTabViewController { get; set; } = null!;
    public Economy? Economy { get; private set; }

    public void Init(Economy economy, CityConfig currentCity, ProgressionPath progressionPath)
    {
        Economy = economy;
        _currentCityConfig = currentCity;
        _progressionPath = progressionPath;
        _backgroundImageCache?.Clear();
        _backgroundImageCache ??= new(cacheLocally: true);
    }

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(WorldView view) =>
        view.CityCompletedView.Init(_progressionPath, _progressionPath.GetIndexOfStep(_currentCityConfig), isTraveling: false, _backgroundImageCache!);

    public override Task InternalPush(FlowStack stack, WorldView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add<CityRoadmapItemView>(view.CityCompletedView.CityRoadmapItemViewPool.OnItemClickedAsync, Visit);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    async Task Visit(CityRoadmapItemView item)
    {
        HomeViewController.VisitCity(item.CityConfig).Forget();
        await HomeViewController.ChangeTab(HomeViewTabViewController, animated: true);
        Close();
    }
}
