namespace Wendlow;

/// The road of the journey: to look at and visit, to choose a city on, or to watch the next one open. Only developers open it.
public sealed class CityCompletedViewController : ManagedViewController<CityCompletedView>
{
    IReadOnlyList<CityConfig> _cityConfigs = [];
    ProgressionPath _progressionPath = null!;
    Economy _economy = null!;
    BackgroundImageCache? _images;
    bool _isTraveling, _chooseCityEnabled;

    public HomeViewController HomeViewController { get; set; } = null!;

    /// None when the player has closed the choice without making one.
    public CityConfig? ChosenCity { get; private set; }

    /// Choosing wins over travelling.
    public void Init(bool isTraveling, bool chooseCityEnabled)
    {
        _isTraveling = isTraveling;
        _chooseCityEnabled = chooseCityEnabled;
    }

    public void Init(ProgressionPath progressionPath, Economy economy, IReadOnlyList<CityConfig> cityConfigs)
    {
        _progressionPath = progressionPath;
        _economy = economy;
        _cityConfigs = cityConfigs;
        _images?.Clear();
        _images ??= new(cacheLocally: true);
    }

    public override void InitView(CityCompletedView view)
    {
        if (_chooseCityEnabled)
        {
            ChosenCity = null;
            view.Init(_economy, _cityConfigs, 0, _isTraveling, _images!);
        }
        else
            view.Init(_progressionPath, _progressionPath.CurrentStepIndex(), _isTraveling, _images!);
    }

    public override async Task InternalPush(FlowStack stack, CityCompletedView view, CancellationToken token)
    {
        if (_isTraveling && !_chooseCityEnabled)
        {
            _progressionPath.Increment();
            using var deaf = Flow.HoldBackKey();
            await view.UnlockSequence(_progressionPath.CurrentStepIndex());
            return;
        }
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add<CityRoadmapItemView>(view.CityRoadmapItemViewPool.OnItemClickedAsync, Take);
        });
    }

    protected override void TeardownView(CityCompletedView view)
    {
        _images?.Clear();
        base.TeardownView(view);
    }

    async Task Take(CityRoadmapItemView item)
    {
        if (_chooseCityEnabled)
            ChosenCity = item.CityConfig;
        else
            await HomeViewController.VisitCity(item.CityConfig);
        Close();
    }
}
