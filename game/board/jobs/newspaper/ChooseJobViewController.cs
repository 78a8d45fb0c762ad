namespace Wendlow;

/// A newspaper with three jobs to choose from. Gives back tokens for the chosen one, and nothing when it is put away.
/// Only the developer menu opens it: the newspapers of the board lead to `JobSearchViewController`.
public sealed class ChooseJobViewController : ManagedResultViewController<IEconomyItem?, ChooseJobView>
{
    const int Choices = 3, Tokens = 3;

    Economy _economy = null!;
    CityConfig _cityConfig = null!;
    List<JobConfigData> _jobs = [];

    public IItemFactory JobTokenItemConfig { get; set; } = null!;

    public async Task Init(Economy economy, CityConfig cityConfig)
    {
        _jobs = await WendlowUserDataManager.GetNewspaperJobs(Choices) ?? [];
        _economy = economy;
        _cityConfig = cityConfig;
    }

    public override void InitView(ChooseJobView view) => view.Init(_cityConfig, _economy, _jobs);

    protected override async Task<IEconomyItem?> InternalPush(FlowStack stack, ChooseJobView view, CancellationToken token)
    {
        IEconomyItem? result = null;
        await RunActions(actions =>
        {
            actions.Add(view.Choices.OnItemClickedAsync, Choose);
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        });
        return result;

        void Choose(JobItemView choice)
        {
            var job = (JobItemConfig)_economy.GetFactory(choice.Item!.TypeName)!;
            result = JobTokenItemConfig.Create(Tokens);
            (result as TileDropItem)?.ConnectedItem = job.TypeName;
            WendlowUserDataManager.SelectedJob(job.Id);
            Close();
        }
    }
}
