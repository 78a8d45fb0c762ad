namespace Wendlow;

/// How far the passport's page of this city is, and what happens when it is full.
partial class HomeViewTabViewController
{
    const float PassportDelay = 0.5f;

    /// The prize for a full page.
    public BundleItemConfig PassportItemConfig { get; set; } = null!;
    public PassportTabViewController PassportTabViewController { get; set; } = null!;
    public CityCompletedVFXViewController CityCompletedVFXViewController { get; set; } = null!;
    public MoveTargetHandle PassportTarget { get; } = new();

    PassportHUDView PassportHUD => View.PassportHUDView;

    public void UpdatePassportProgress()
    {
        if (!View.IsAlive())
            return;
        PassportHUD.RewardView.ShowFirstOf(PassportItemConfig);
        PassportHUD.UpdateProgress(CurrentCityConfig, _economy);
        ShowCompletion();
    }

    public async Task AnimatePassportProgress()
    {
        if (!View.IsAlive())
            return;
        PassportHUD.RewardView.ShowFirstOf(PassportItemConfig);
        if (!await PassportHUD.UpdateProgressAnimated(CurrentCityConfig, _economy))
            return;

        using var reward = PassportTabViewController.PayCompletion();
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.CityCompleted, new CityPayload { CityName = CurrentCityConfig.CityName }).Forget();
        CityCompletedVFXViewController.Init(CurrentCityConfig);
        await Stack.Push(CityCompletedVFXViewController);
        await Game.Seconds(PassportDelay, Game.RunToken);
        PassportTabViewController.SetClaimCityOnOpen();
        await Stack.Push(PassportTabViewController);
        ShowCompletion();
    }

    /// Filled again after every question, it keeps what it shows of the same city: `AnimatePassportProgress` counts on from there.
    void InitPassport(HomeTabView view)
    {
        view.PassportTarget.Init(PassportTarget);
        if (view.PassportHUDView.CityConfig != CurrentCityConfig)
            UpdatePassportProgress();
    }

    void ShowCompletion() => PassportHUD.RewardView.CompletionCheckmark.Active = _economy.AmountOf(CurrentCityConfig) > 0;
}
