namespace Wendlow;

/// The telephone rings, and one of the city's open jobs is on the line. The only way out is to take it.
public sealed class JobSearchViewController : ManagedResultViewController<JobItemConfig, JobSearchView>
{
    /// The popup has so many rows, and the content allows a city no more jobs.
    public const int JobsOnOffer = 9;

    CityConfig _cityConfig = null!;
    Economy _economy = null!;
    BackgroundImageCache _imageCache = null!;
    List<JobItemConfig> _jobConfigs = [];
    JobItemConfig _result = null!;

    /// Remembers the job, which calls again after a restart.
    public BoardSaveData Saved { get; set; } = new();

    public void Init(Economy economy, CityConfig cityConfig, BackgroundImageCache imageCache)
    {
        _economy = economy;
        _cityConfig = cityConfig;
        _imageCache = imageCache;
        _jobConfigs = [.. cityConfig.JobItemConfigs.Take(JobsOnOffer)];
    }

    public override void InitView(JobSearchView view) => view.Init(_cityConfig, _economy, _jobConfigs, _imageCache);

    protected override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        Draw(Saved.CallingJob);
        await FastForward.Play(View, token, View.SpinLoop);
    }

    protected override async Task<JobItemConfig> InternalPush(FlowStack stack, JobSearchView view, CancellationToken token)
    {
        await RunActions(actions =>
        {
            // The back key does not lead out of here, it only closes the explanation.
            actions.OnBack(() => view.InfoView.Active = false);
            actions.Add("Info", view.InfoButton.OnClickAsync, () => { view.InfoView.Active = !view.InfoView.Active; });
            actions.Add("StartJob", view.StartJobButton.OnClickAsync, StartJob);
            actions.Add("ShieldAd", view.AdShieldButton.OnClickAsync, () => view.TryWatchShieldAd(token));
            actions.Add("CallAgainAd", view.AdCallAgainButton.OnClickAsync, () => view.TryWatchCallAgainAd(CallAgain, token));
        });
        return _result;

        async Task StartJob()
        {
            // Space meant the explanation, which lies before the jobs.
            if (view.InfoView.Active)
            {
                view.InfoView.Active = false;
                return;
            }
            await view.Hide(token);
            Close();
        }

        // All buttons but the help lie on the panel of the chosen job, so none of them can be pressed until the new call has ended.
        void CallAgain(bool watched)
        {
            if (!watched)
                return;
            InitView(view);
            view.RefreshUI(_economy);
            // She has watched a film for another job.
            var before = _result;
            do
                Draw();
            while (_result == before && _jobConfigs.Exists(job => job != before && !job.IsCompleted));
            view.SpinLoop().Forget();
            view.HideChosenJob(token).Forget();
        }
    }

    void Draw(string? before = null)
    {
        _result = View.ChoseJob(before);
        Saved.CallingJob = _result.TypeName;
    }
}
