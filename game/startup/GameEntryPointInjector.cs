namespace Wendlow;

/// Gets everything ready behind the splash, in one fixed order: texts and cities, the service, the player.
public sealed class GameEntryPointInjector(Assets assets, FlowStackHandle screens, Func<Task<Connection>> connect) : BaseAsyncDependencyInjector
{
    /// Seconds in which an empty bar fills once everything is ready.
    const float MinimumLoadingTime = 2;

    float _targetLoading;
    bool _isLoading;

    public override async Task ResolveDependenciesAsync(CancellationToken cancelToken)
    {
        _isLoading = true;
        var stack = new FlowStack(cancelToken);
        SystemMonitoring.OnStatusReceived = (code, _, isNetworkRelated) => Tell(stack, isNetworkRelated, code);
        stack.Push(assets.Startup.Splash).Forget();
        FlowActions.CloseCurrentViewAction = () => CloseTopOf(stack, screens.FlowStack);
        var bar = LoadingTask(assets.Startup.Splash);

        assets.Content = await Game.Outside(Task.Run(() => GameContent.Load(GameContent.Folder), cancelToken));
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
        await Require(stack, () => WendlowUserDataManager.Init(new(content)), cancelToken);
        await Require(stack, () => FirebaseManager.Init(content, RemoteValues.Texts(assets.Content)), cancelToken);
        StartEconomy();
        _targetLoading = 0.8f;
        var city = assets.Content.Cities[0];
        await assets.Home.Board.LoadBoard(city, WendlowUserDataManager.BoardOf(city));
        _targetLoading = 0.95f;

        _isLoading = false;
        await bar;
        assets.Startup.Splash.Close();
    }

    /// The back key closes what lies in front: a report of the start, else a screen of the game. The splash stays until all is ready.
    void CloseTopOf(FlowStack start, FlowStack? game)
    {
        var top = start.CurrentViewController is { } report && report != assets.Startup.Splash ? report : game?.CurrentViewController;
        (top as IClosableViewController)?.Close();
    }

    public override Task OnApplicationQuit() => WendlowUserDataManager.Save();

    void StartEconomy()
    {
        var injector = assets.Items.MakeEconomy(WendlowUserDataManager.Pages, () => OlvixApi.AssumedBackendTime);
        assets.Items.Dice.OverriddenConfig = FirebaseManager.GetRemoteConfigValue<DiceSettings>("dice_settings")?.GetOverrideConfig();
        injector.ResolveDependencies();
        WendlowUserDataManager.FollowShields(injector.Economy, assets.Items.ShieldItemConfig, assets.Items.NoCapShieldItemConfig);
        EconomyManager.Instance.Init(injector.Economy, assets.Items.Cash, assets.Items.Experience, assets.Items.CollectVisuals, assets.Items.CostVisuals);
        assets.Cities = CityConfigBuilder.Build(assets.Content.Cities, injector.Economy);
        if (WendlowUserDataManager.WasFirstStart)
            StartNewJourney(injector.Economy);
    }

    /// A new traveller sets out with the same things, whatever is left of an interrupted first start.
    void StartNewJourney(Economy economy)
    {
        foreach (var (type, _) in assets.Items.StartBundle.BundleItems)
            if (economy.GetItem(type) is { Amount: > 0 } held)
                economy.RemoveItem(held);
        economy.AddItem(assets.Items.StartBundle.Create(1));
        WendlowUserDataManager.WasFirstStart = false;
    }

    /// Without this step there is no game: the player hears what is wrong and tries again.
    async Task<T> Require<T>(FlowStack stack, Func<Task<T>> step, CancellationToken token)
    {
        while (true)
            try
            {
                return await step();
            }
            catch (Exception e) when (!token.IsCancellationRequested)
            {
                Log.Error("A step of the start has failed.", e);
                await Tell(stack, isNetworkRelated: true);
            }
    }

    /// Ends when the player wants to try again.
    async Task Tell(FlowStack stack, bool isNetworkRelated, string code = "")
    {
        var trouble = isNetworkRelated ? "NetworkError" : "Error";
        assets.Startup.StartupError.Init(Terms.Get(trouble + "Title"), $"{Terms.Get(trouble + "Msg")}\n{code}".Trim());
        await stack.Push(assets.Startup.StartupError);
    }

    Task Require(FlowStack stack, Func<Task> step, CancellationToken token) => Require(stack, async () =>
    {
        await step();
        return true;
    }, token);

    /// Eases towards what is ready, and fills the rest at an even pace in the end.
    async Task LoadingTask(SplashViewController splash)
    {
        var currentLoading = _targetLoading;
        while (_isLoading)
        {
            currentLoading += (_targetLoading - currentLoading) * Math.Clamp(Game.Delta * 0.3f, 0, 1);
            splash.UpdateLoading(currentLoading);
            await Game.NextFrame(Game.RunToken);
        }
        while (currentLoading < 1)
        {
            currentLoading += Game.Delta / MinimumLoadingTime;
            splash.UpdateLoading(currentLoading);
            await Game.NextFrame(Game.RunToken);
        }
        splash.UpdateLoading(1);
    }
}
