/*
 * Fills an `ActiveJobView` and waits until its close button ends the popup. `Init` has to run
 * before `InitView`, which spreads the current job and the others over the rows.
 */
namespace Wendlow;

/// Shows how far she has come in her job, and in the city's others. Only the developer menu opens it.
public sealed class ActiveJobViewController : ManagedViewController<ActiveJobView>
{
    Economy _economy = null!;
    CityConfig _cityConfig = null!;
    JobItemConfig _currentJob = null!;

    public void Init(Economy economy, CityConfig cityConfig, JobItemConfig currentJob)
    {
        _economy = economy;
        _cityConfig = cityConfig;
        _currentJob = currentJob;
    }

    public override void InitView(ActiveJobView view)
    {
        Bind(_currentJob, view.CurrentCityJobItemView);
        view.OtherCityJobsItemViewPool.SetForEach(_cityConfig.JobItemConfigs.Where(job => job != _currentJob), Bind);
        // One less, for the current job: a city of 6 leaves 5 rows, which still fit one column.
        view.OtherJobs.MakeRoom(_cityConfig.JobItemConfigs.Count - 1);
    }

    public override Task InternalPush(FlowStack stack, ActiveJobView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));

    void Bind(JobItemConfig job, JobSearchItemView row)
    {
        row.Init(_economy, job);
        // Picks the picture by the row's item, so the job has to be set first.
        row.Init(WendlowManager.StoredImageCache);
    }
}
