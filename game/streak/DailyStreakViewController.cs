namespace Wendlow;

/// The screen of the daily streak: its calendar, its rewards, and freezes for sale. A day that was missed can be made up for from here.
public sealed partial class DailyStreakViewController : WalletShopViewController, IGameEventPopupController
{
    DailyStreakView _view = null!;

    /// The day whose month is shown whenever the screen comes or comes back.
    DateTime _openingDate;

    public ProductBundleItemConfig Product { get; set; } = null!;
    public StreakReplayViewController StreakReplayViewController { get; set; } = null!;
    public BoardViewController BoardViewController { get; set; } = null!;

    /// A streak to look at, for developers.
    public WendlowDailyStreakData DevData { get; set; } = new();

    /// Today's question has just been answered, so the first calendar celebrates the day.
    public bool FromCompletedDailyQuestion { get; set; }

    public FeatureContentTuple FeatureContentTuple { get; private set; }
    public DailyStreakEventContent? EventContent => FeatureContentTuple.FeatureContent as DailyStreakEventContent;

    public void Init(FeatureContentTuple featureContentTuple) => FeatureContentTuple = featureContentTuple;

    /// Each time that it opens, since prices grow with the journey.
    public void InitProducts() => Init(Wallet.Economy, [Product.Create(1)]);

    public override void InitView(ShopView view)
    {
        InitProducts();
        base.InitView(view);
        KolvaneTrackingController.Instance?.LogEvent("Opened_Daily_Streak_View");
        _openingDate = DeviceClock.Local;
        _view = (DailyStreakView)view;
        _view.RewardsView.Init();
        _view.MilestonesView.Init();
        _view.MilestonesView.Active = false;
        _view.InfoView.Active = false;
        _view.LeaderboardView.Active = false;
    }

    public Task InitCalendar(DateTime calendarToDisplay) => _view.Init(GetCalendarMonthData(calendarToDisplay), calendarToDisplay, FromCompletedDailyQuestion);

    /// For developers: puts `DevData` in the place of the player's own streak, which is lost.
    public void AddMockData()
    {
        WendlowUserDataManager.SetFreezeOfferDate(0);
        WendlowUserDataManager.SetDailyStreak(DevData);
    }

    /// For developers: writes the stored days into the log.
    public static void CheckDailyQuestionData()
    {
        foreach (var day in WendlowUserDataManager.GetDailyStreak()?.GetCompletedDays() ?? [])
            Log.Info($"{day.Date:D} is streak {day.IsStreak}");
    }

    protected override async Task Show(CancellationToken token)
    {
        using var deaf = Flow.HoldBackKey();
        await InitCalendar(_openingDate);
        _view.RewardsView.SetupRewards();
        await base.Show(token);
        await _view.RewardsView.DisplayRewards(token);
    }

    protected override Task Suspend(CancellationToken token) => Hide(token);

    protected override Task Resume(CancellationToken token) => Show(token);

    protected override void AddShopItemAction(ShopView view, ForceableFlowActions actions, CancellationToken token)
    {
        base.AddShopItemAction(view, actions, token);
        var milestones = _view.MilestonesView;
        actions.Add(_view.DateViewPool.OnItemClickedAsync, cell => OfferReplay(cell, token));
        actions.Add("Milestones", _view.RewardsView.InfoButton.OnClickAsync, () =>
        {
            // A tier may have been paid since the screen opened.
            milestones.Init();
            return milestones.Show(token);
        });
        actions.Add("CloseMilestones", milestones.CloseButton.OnClickAsync, () => milestones.Hide(token));
        actions.Add("NextMonth", _view.NextMonthButton.OnClickAsync, () => TurnPage(_view.IncreaseMonth));
        actions.Add("PreviousMonth", _view.PreviousMonthButton.OnClickAsync, () => TurnPage(_view.DecreaseMonth));
        AddRankingActions(actions, token);
        actions.Add("Info", _view.InfoButton.OnClickAsync, _view.ShowInfoView);
        actions.Add("CloseInfo", _view.InfoView.CloseButton.OnClickAsync, () => _view.InfoView.Hide(token));
        actions.Add("Midnight", end => Game.Until(() => _view.Today != DeviceClock.Local.Date, end), () => InitCalendar(DeviceClock.Local));
        if (Array.Find<View>([milestones, _view.InfoView, _view.LeaderboardView], panel => panel.Active) is { } open)
            actions.OnBack(() => open.Hide(token));
        FromCompletedDailyQuestion = false;
    }

    Task TurnPage(Action turn)
    {
        turn();
        return InitCalendar(_view.CalendarToDisplay);
    }

    async Task OfferReplay(DateCellView cell, CancellationToken token)
    {
        var day = cell.Data;
        if (!day.CanBeReplayed)
            return;
        StreakReplayViewController.Init(day);
        if (!await Stack.Push(StreakReplayViewController))
            return;
        try
        {
            await Suspend(() => Replay(cell, day, token));
        }
        finally
        {
            BoardViewController.SetDailyQuestionDate(DeviceClock.Local, frozen: false);
        }
    }

    async Task Replay(DateCellView cell, DailyStreakData day, CancellationToken token)
    {
        BoardViewController.SetDailyQuestionDate(day.Date, day.Frozen);
        await BoardViewController.PreloadQuestions(null);
        await BoardViewController.LoadQuestionView(QuestionType.DailyQuestion, token);
        _openingDate = day.Date;
        if (GetCalendarMonthData(day.Date).Find(it => it.Date == day.Date) is { } played)
            cell.Init(played, rightSideItem: false, leftSideItem: false, lastInStreak: false, animateState: true);
    }
}
