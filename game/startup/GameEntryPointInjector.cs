namespace Wendlow;

/// Gets everything ready behind the splash, in one fixed order: texts and cities, the service, the player.
public sealed partial class GameEntryPointInjector(Assets assets, FlowStackHandle screens, Func<Task<Connection>> connect) : BaseAsyncDependencyInjector
{
    public override async Task ResolveDependenciesAsync(CancellationToken cancelToken)
    {
        _isLoading = true;
        var stack = new FlowStack(cancelToken);
        SystemMonitoring.OnStatusReceived = (code, _, isNetworkRelated) => Tell(stack, isNetworkRelated, code);
        stack.Push(assets.Startup.Splash).Forget();
        FlowActions.CloseCurrentViewAction = () => CloseTopOf(stack, screens.FlowStack);
        var bar = LoadingTask(assets.Startup.Splash);
        // The player sees the splash before the work begins.
        await Game.EndOfFrame(cancelToken);

        assets.Content = GameContent.Shipped;
        foreach (var (language, texts) in assets.Content.Texts)
            Terms.Add(language, texts);
        Terms.Use("en");
        AudioManager.Instance.Init(AudioConfigList.Shipped());
        assets.MakeAll();
        _targetLoading = 0.2f;

        var connection = await Require(stack, () => Game.Outside(connect()), cancelToken);
        _targetLoading = 0.4f;
        await Require(stack, () => OlvixApi.Init<WendlowUserData>(connection.ForPlayerData()), cancelToken);
        _targetLoading = 0.7f;
        var content = connection.ForContent();
        WendlowManager.DataManager = new(content);
        await Require(stack, () => WendlowUserDataManager.Init(WendlowManager.DataManager), cancelToken);
        await Require(stack, () => FirebaseManager.Init(content, RemoteValues.Texts(assets.Content)), cancelToken);
        var economy = assets.Items.MakeEconomy(WendlowUserDataManager.Pages, () => OlvixApi.AssumedBackendTime);
        WendlowManager.Cities = await Require(stack, () => CityConfigBuilder.LoadLocations(WendlowManager.DataManager, economy.StagedItems), cancelToken);
        StartEconomy(economy);
        _targetLoading = 0.8f;
        // A newcomer comes in over the map of the world, so it has to be there as well.
        var map = HomeViewController.IsNewcomer ? assets.Cities.WorldMapScreen.InitGameStart() : Task.CompletedTask;
        await assets.Home.HomeScreen.LoadVisitedBoard(WendlowUserDataManager.GetCurrentCityConfig());
        await map;
        _targetLoading = 0.95f;

        _isLoading = false;
        await bar;
        assets.Startup.Splash.Close();
    }

    public override Task OnApplicationQuit() => WendlowUserDataManager.Save();
}
