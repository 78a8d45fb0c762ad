namespace Wendlow;

/// The screen from which everything else is reached, and to which everything leads back.
public sealed partial class HomeViewController : TabViewController<HomeView>, IHUDFilter, IAllCurrenciesHUDFilter
{
    int _suspensions;

    public IHomeViewTrackingListener? TrackingListener { get; set; }
    public SplashViewController Splash { get; set; } = null!;
    public ConfirmViewController QuitDialog { get; set; } = null!;
    public SettingsViewController SettingsScreen { get; set; } = null!;

    public HUDController HUDHost { get; set; } = null!;
    public CurrencyHUDController CurrencyHUD { get; set; } = null!;

    /// A page that needs the room for itself says so.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() =>
        CurrentController is IHUDFilter page ? page.GetActiveFragments() : [CurrencyHUD, PlayerHUD, Board];

    /// Leaves the room to something that plays on the board, and comes back whatever becomes of it. Of calls inside each other the outermost counts.
    public Task PublicSuspend(Func<Task> action) => Suspend(action);

    protected override async Task Show(CancellationToken token)
    {
        CurrencyHUD.Init(Wallet.Economy);
        HUDHost.Init();
        await HUDHost.Load(Stack, token);
        View.Active = false;
        WendlowManager.RewardedInterstitialsController.ReadyToGo = true;
        if (IsNewcomer)
            await BeginJourney();
        Splash.Close();
        await base.Show(token);
        Log.Info($"The home screen came after {App.Age.TotalMilliseconds:F0} ms.");
        // The game may have closed before a level was celebrated.
        await AnimateXpAndLevelUp(token);
    }

    protected override async Task Hide(CancellationToken token)
    {
        await base.Hide(token);
        await HUDHost.Unload(token);
    }

    protected override Task Suspend(CancellationToken token)
    {
        if (_suspensions++ > 0)
            return Task.CompletedTask;
        HUDHost.SetActiveFragments(GetActiveFragments().Except([PlayerHUD]));
        return View.Hide(token);
    }

    protected override Task Resume(CancellationToken token)
    {
        if (--_suspensions > 0)
            return Task.CompletedTask;
        ShowHUD();
        return base.Show(token);
    }

    protected override Task AddActions(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        ShowHUD();
        HUDHost.AddActions(stack, this, actions, token);
        actions.Add("Settings", View.SettingsButton.OnClickAsync, () => stack.Push(SettingsScreen));
        var interstitials = WendlowManager.RewardedInterstitialsController;
        Task Greet() => interstitials.TryShowInterstitial(RewardedInterstitialsController.AppOpen, stack, token);
        actions.Add(new FlowAction(interstitials.WaitForSessionRestore, Greet));
        actions.Add("Test Interstitial", end => DevMenuViewController.Instance.WaitForContextButton("Test Interstitial", end), Greet);
        return Task.CompletedTask;
    }

    /// Among the locals this comes after their thanks.
    protected override Task AfterActions(FlowStack stack, CancellationToken token) =>
        CurrentController is HelpCityTabViewController ? Task.CompletedTask : AnimateXpAndLevelUp(token);

    protected override async Task DefaultTabBackAction(FlowStack stack, CancellationToken token)
    {
        if (Scene.First<SaveWatch>() is { } watch && await watch.AskToQuitIfUnsaved())
            return;
        // The safe answer is the large one, so "No" stands where one agrees.
        QuitDialog.Init(Terms.Get("QuitGameTitle"), Terms.Get("QuitGameMessage"), Terms.Get("No"), Terms.Get("Yes"));
        var stay = await stack.Push(QuitDialog);
        if (!stay && QuitDialog.WasAnswered)
            App.AskToQuit();
    }

    void ShowHUD()
    {
        HUDHost.SetActiveFragments(GetActiveFragments());
        CurrencyHUD.SetAllCurrenciesVisible();
    }
}
