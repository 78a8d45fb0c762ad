namespace Wendlow;

/// The passport: a page for each city that the journey has reached.
public sealed class PassportTabViewController : ManagedViewController<PassportTabView>, IHUDFilter, ICurrencyHUDFilter
{
    /// Seconds before the reward flies.
    const float ClaimDelay = 1.5f;

    IReadOnlyList<CityConfig> _cityConfigs = [], _pages = [];
    CityConfig _currentCityConfig = null!, _progressCityConfig = null!;
    int _currentCityIndex = -1;
    bool _claimOnOpen;
    PaidRewards? _reward;
    Economy _economy = null!;
    BackgroundImageCache _images = null!;
    BorrowedPictures? _pictures;

    public BundleItemConfig CompletionReward { get; set; } = null!;
    public CreateBlurredSpriteAsset CreateBlurredSpriteAsset { get; set; } = null!;
    public CurrencyHUDController CurrencyHUD { get; set; } = null!;

    /// The reward needs a counter to fly to.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => _claimOnOpen ? [CurrencyHUD] : [];

    public IEnumerable<IItemFactory> GetActiveCurrencies() =>
        _claimOnOpen ? CompletionReward.ChildItems().Select(item => _economy.GetFactory(item.TypeName)).OfType<IItemFactory>() : [];

    public void Init(IReadOnlyList<CityConfig> cityConfigs, Economy economy, BackgroundImageCache backgroundImageCache)
    {
        _cityConfigs = cityConfigs;
        _economy = economy;
        _images = backgroundImageCache;
        _pictures?.GiveBack();
        _pictures = new(CreateBlurredSpriteAsset, backgroundImageCache);
    }

    /// The city on the table, on whose page the passport opens the next time.
    public void Init(CityConfig currentCity)
    {
        var boards = WendlowUserDataManager.CurrentJourney.CompletedBoards;
        _pages = [.. boards.Select(board => _cityConfigs.FirstOrDefault(city => city.CityId == board.BoardId)).OfType<CityConfig>()];
        _progressCityConfig = currentCity;
        GoToProgressCity();
    }

    /// Marks the city on the table as completed and pays for it in one go; never twice. The next claim shows what was paid.
    public PaidRewards PayCompletion()
    {
        if (_economy.AmountOf(_progressCityConfig) > 0)
            return _reward ??= new([], "");
        _economy.AddItem(_progressCityConfig.Create(1));
        return _reward = new(CompletionReward.ChildItems(), "Passport reward");
    }

    public void SetClaimCityOnOpen()
    {
        GoToProgressCity();
        _claimOnOpen = true;
    }

    public override void InitView(PassportTabView view)
    {
        view.Init(_economy);
        LoadCity(_currentCityConfig);
        UpdateArrowButtons();
    }

    public void LoadCity(CityConfig city)
    {
        View.Stamps.Fill(city, _economy, _images);
        View.LoadCity(city);
    }

    public void UnloadCity() => View.Stamps.Unload();

    public bool CityIndexInbounds(int index) => index >= 0 && index < _pages.Count;

    public void UpdateArrowButtons()
    {
        if (!View.IsAlive())
            return;
        View.LeftArrow.Enabled = CityIndexInbounds(_currentCityIndex - 1);
        View.RightArrow.Enabled = CityIndexInbounds(_currentCityIndex + 1);
        View.SetPage(_currentCityIndex + 1, _pages.Count);
    }

    public override async Task InternalPush(FlowStack stack, PassportTabView view, CancellationToken token)
    {
        if (_claimOnOpen)
            await Claim(view, token);
        // She comes back to the page that she left, whose pictures were given back.
        else if (_currentCityConfig != _progressCityConfig)
            await TurnPage(0);

        await RunActions(actions =>
        {
            actions.OnBack(GoBack);
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add(new FlowAction(view.RightArrow.OnClickAsync, () => TurnPage(1)));
            actions.Add(new FlowAction(view.LeftArrow.OnClickAsync, () => TurnPage(-1)));
            AddStamps(view.Stamps, actions);
        });
    }

    protected override void TeardownView(PassportTabView view)
    {
        _claimOnOpen = false;
        _pictures?.GiveBack();
    }

    void GoToProgressCity()
    {
        _currentCityConfig = _progressCityConfig;
        _currentCityIndex = _pages.Select(city => city.CityId).ToList().IndexOf(_progressCityConfig.CityId);
    }

    void GoBack()
    {
        if (View.PassportInspectView.IsOpen)
            View.PassportInspectView.Close();
        else
            Close();
    }

    /// Only what has been earned can be looked at.
    void AddStamps(CityStamps stamps, ForceableFlowActions actions)
    {
        void Offer<T>(T stamp, bool earned) where T : EconomyItemView, IInspectable
        {
            stamp.Button!.Enabled = earned;
            if (earned)
                actions.Add(new FlowAction(stamp.Button.OnClickAsync, () => View.PassportInspectView.Inspect(stamp)));
        }

        foreach (var stamp in stamps.LandmarksItemViewPool.GetItemViews())
            Offer(stamp, stamp.Amount > 0);
        foreach (var (stamp, goal) in stamps.KnowledgeLevelsItemViewPool.GetItemViews().Zip(_currentCityConfig.CityKnowledgeConfig.TierGoals))
            Offer(stamp, stamp.Amount >= goal);
        foreach (var stamp in stamps.JobsItemViewPool.GetItemViews())
        {
            Offer(stamp, stamp.Amount >= stamp.MaxAmount);
            stamp.Init(_images);
        }
    }

    async Task Claim(PassportTabView view, CancellationToken token)
    {
        using var reward = PayCompletion();
        var checkmark = view.RewardView.CompletionCheckmark;
        checkmark.Active = false;
        view.CloseButton.Active = false;
        await Game.Seconds(ClaimDelay, Game.RunToken);
        while (reward.Waiting is [var next, ..])
            await reward.Show(next, view, default, token);
        view.CloseButton.Active = true;
        checkmark.Active = true;
        checkmark.Punch(0.6f, 0.4f, vibrato: 2);
    }

    async Task TurnPage(int by)
    {
        if (!CityIndexInbounds(_currentCityIndex + by))
            return;
        View.SetLoading(true);
        await Game.Seconds(PassportTabView.Fading, Token);
        UnloadCity();
        _pictures!.GiveBack();
        _currentCityIndex += by;
        _currentCityConfig = _pages[_currentCityIndex];
        try
        {
            if (_currentCityConfig != _progressCityConfig)
                await _pictures.Borrow(_currentCityConfig).WaitAsync(Token);
        }
        finally
        {
            if (!IsClosing)
            {
                View.SetLoading(false);
                LoadCity(_currentCityConfig);
                UpdateArrowButtons();
            }
        }
    }
}
