namespace Wendlow;

/// The way back from a star destination, a far place that a team visits together.
partial class HomeViewController
{
    const float DestinationMusicFade = 1;

    SpecialDestinationConfig? _currentStarDestinationConfig;
    bool _shouldTravelBack;

    /// The bar with the team's score, which lies over the board of a destination.
    public StarDestinationFragmentViewController StarDestinationFragment { get; set; } = null!;

    /// Clouds for the way to a destination and back. They are not those between cities, which `EnsureBoard` may part meanwhile.
    public ViewLoader LoadingViewLoaderSD { get; } = ViewLoader.Template(() => new LoadingView());

    public IReadOnlyList<ItemVisualConfig> SouvenirVisualConfigs => Items.Looks.OfSouvenirs();
    public bool TravelledToStarDestination { get; private set; }

    IEnumerable<BaseFragmentViewController> DestinationFragments => TravelledToStarDestination ? [StarDestinationFragment] : [];

    public SpecialDestinationConfig? GetCurrentSpecialDestination() => _currentStarDestinationConfig;

    public List<IEconomyItem> GetRewards(int score, SpecialDestinationBackendData data) => data.GetDestinationRewards().ReachedBy(score);

    /// For a timer or another screen: the way back begins when the round is over.
    public void QueueTravelBackFromSD() => _shouldTravelBack = TravelledToStarDestination;

    public async Task TravelBackFromSD()
    {
        if (!TravelledToStarDestination)
            return;
        ForgetTrip();
        var tab = HomeViewTabViewController;
        var loading = LoadingViewLoaderSD.GetView<LoadingView>()!;
        try
        {
            await tab.HideStarDestinationUI();
            AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music, DestinationMusicFade);
            await loading.Show(default);
            View.InStarDestination = false;
            await ReturnToCity(_currentCityConfig!);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error("The way back to the city failed.", e);
            UnloadCity();
            await EnsureBoard();
        }
        finally
        {
            await loading.Hide(default);
        }
        await tab.Activate(Token);
        ShowCityUI();
        HUDHost.SetActiveFragments(GetActiveFragments());
        await AutoPopupManager.Instance.ShowAutoPopups(Stack, Token, AutoPopupManager.TraveledBackFromSD, null);
    }

    /// Another city takes the table, or the same one anew, so no way back is shown.
    void EndTrip()
    {
        ForgetTrip();
        HomeViewTabViewController.HideStarDestinationUI().Forget();
        View.InStarDestination = false;
        View.RefreshUI();
        ShowCityUI();
    }

    void ForgetTrip()
    {
        TravelledToStarDestination = false;
        _shouldTravelBack = false;
        StarDestinationFragment.ClearCallbacks();
    }

    void ShowCityUI()
    {
        HomeViewTabViewController.ShowUI();
        View.StarDestinationModeStateSwitcher.SetState(false);
        _currentStarDestinationConfig = null;
        DisableTabSwipeChange = false;
    }

    async Task ReturnToCity(CityConfig city)
    {
        ClearTable(_currentStarDestinationConfig);
        await LoadContent(city);
        await DressTable(city);
        Board.LoadItemOnStands();
        await Board.LeaveStarDestination();
        Board.RefreshEventPlayers().Forget();
        RefreshUI();
        HomeViewTabViewController.UpdatePassportProgress();
        Board.StartCityAudio(city);
    }
}
