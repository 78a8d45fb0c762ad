namespace Wendlow;

partial class Assets
{
    public JobAssets Jobs => field ??= new(_catalogue, this);
}

/// The search for a job, and two more screens about jobs that only the developer menu opens.
public sealed class JobAssets(Catalogue assets, Assets all)
{
    public JobSearchViewController JobSearchScreen =>
        assets.Get<JobSearchViewController>(it => it.ViewLoader = ViewLoader.Template(() => new JobSearchView(all.Items, all.Products)));

    public ChooseJobViewController ChooseJobScreen => assets.Get<ChooseJobViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new ChooseJobView(all.Items.RowVisuals));
        it.JobTokenItemConfig = all.Props.JobToken;
    });

    public ActiveJobViewController ActiveJobScreen =>
        assets.Get<ActiveJobViewController>(it => it.ViewLoader = ViewLoader.Template(() => new ActiveJobView(all.Items.RowVisuals)));

    public DevDoor ChooseJobDoor => assets.Get<DevDoor>(it => it.To("Choose a job", async stack =>
    {
        await ChooseJobScreen.Init(Wallet.Economy, City);
        if (await stack.Push(ChooseJobScreen) is { } tokens)
            await all.Board.Controller.BoardGame.SpawnItemOnBoard(tokens);
    }));

    public DevDoor ActiveJobDoor => assets.Get<DevDoor>(it => it.To("Active job", stack =>
    {
        if (City.JobItemConfigs.MinBy(job => job.IsCompleted) is not { } current)
            return Task.CompletedTask;
        ActiveJobScreen.Init(Wallet.Economy, City, current);
        return stack.Push(ActiveJobScreen);
    }));

    CityConfig City => all.Board.Controller.CurrentCityConfig;
}
