namespace Wendlow;

/// The section of the play-on popup that shows what is at stake. It keeps what it was told last, and shows it whenever it has a view.
public class PlayOnFragmentController : ContainerFragmentViewController<PlayOnFragmentView>,
    IPlayOnEventSection, IPlayOnEventCurrencyConsumer, IPlayOnLandmarkSection, IPlayOnJobSection
{
    PlayOnEventCurrencyView? _currencyView;
    List<IEconomyItem>? _eventItems;
    int _eventAmount;
    LandmarkPlayOnSectionData? _pendingLandmarkData;
    JobPlayOnSectionData? _pendingJobData;
    Image? _jobImage;

    /// With it the bars over the popup can be used.
    public HUDController? HudController { get; set; }

    public HomeViewController? HomeViewController { get; set; }

    public override void InitView(PlayOnFragmentView view)
    {
        ApplyLandmarkData();
        ApplyJobData();
        ApplyEventItems();
    }

    public override Task Activate(CancellationToken token) => SetActive(true);

    public override Task Deactivate(CancellationToken token) => SetActive(false);

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (View.IsAlive())
            HudController?.AddActions(stack, containingController, actions, token);
    }

    public virtual void SetEventItems(IReadOnlyList<IEconomyItem>? eventItems, int amount)
    {
        _eventItems = eventItems?.ToList();
        _eventAmount = amount;
        ApplyEventItems();
    }

    public virtual void ConfigureLandmark(LandmarkPlayOnSectionData data)
    {
        _pendingLandmarkData = data;
        ApplyLandmarkData();
    }

    public virtual void ConfigureJob(JobPlayOnSectionData data, Image? jobImage)
    {
        _pendingJobData = data;
        _jobImage = jobImage;
        ApplyJobData();
    }

    public virtual void BindEventCurrencyView(PlayOnEventCurrencyView? currencyView)
    {
        _currencyView = currencyView;
        if (View.IsAlive())
            View.CurrencyView = currencyView;
        ApplyEventItems();
    }

    /// Right behind a checkpoint of a job she has nothing to lose.
    public void Expand()
    {
        if (_pendingJobData?.Progress is not { } progress || progress > JobItemView.CheckpointBehind(progress))
            View.Expand();
    }

    Task SetActive(bool active)
    {
        ShopViewController.ShopActive = active;
        if (View.IsAlive())
            View.Active = active;
        return Task.CompletedTask;
    }

    void ApplyLandmarkData()
    {
        if (_pendingLandmarkData is not { } data || !View.IsAlive())
            return;
        if (!string.IsNullOrEmpty(data.TextType))
            View.Localize.Term = data.TextType;
        if (!string.IsNullOrEmpty(data.TextValue))
            View.Localize.SetParameter("s", data.TextValue);
        if (data.Progress is { } progress)
            View.ProgressBar.Value = progress;
        if (data is not { Economy: { } economy, SightsItemConfig: { } landmark })
            return;
        View.LandmarkItemView.Init(economy, landmark);
        View.LandmarkItemView.Init(landmark.Create(0));
    }

    void ApplyJobData()
    {
        if (_pendingJobData is not { } data || !View.IsAlive())
            return;
        View.ShowHintStateChanger.SetState(false);
        if (data is { Question: { } question, QuestionTypeData: { } typeData })
            View.ShowQuestion(question, typeData, data.JobImage, data.QuestionReward);
        if (data.JobItemConfig is { } job && _jobImage.IsAlive())
            _jobImage.Picture = job.GetItemVisualConfig(VisualContexts.Background) is JobItemVisuals { BackgroundURL: { Length: > 0 } address }
                ? HomeViewController?.CurrentCityImageCache.GetSprite(address)
                : null;
        if (data.Progress is not { } progress)
            return;
        foreach (var (i, step) in View.BarItems.Index())
        {
            // The marks show where she can fall back to, and nobody falls back to the end.
            step.Init(isCheckpoint: JobItemView.Checkpoints.SkipLast(1).Contains(i + 1));
            step.SetState(i, Math.Max(0, progress), animate: false);
        }
    }

    void ApplyEventItems()
    {
        if (_currencyView.IsAlive())
            _currencyView.SetEventItems(_eventItems, _eventAmount);
    }
}
