/*
 * Lays out the streak's popup once in the constructor and fills it in Init, as often as the
 * controller asks. Turning a page takes two steps: IncreaseMonth or DecreaseMonth moves
 * CalendarToDisplay, then the controller reads that date, gathers the month's days and calls Init
 * again. Init also records Today, which the controller compares with the device's date to refill
 * the calendar after midnight. The milestone, info and leaderboard panels are added inactive.
 */
namespace Wendlow;

/// The streak in numbers, its next rewards, a month of the calendar, and freezes to buy.
public sealed class DailyStreakView : PopupShopView
{
    /// <summary>
    /// Six weeks make 42 cells. Five would not hold each month: 31 days that begin on a Sunday need
    /// 6 cells before them, 37 in all.
    /// </summary>
    const int Week = 7, Cells = 6 * Week, YearsAhead = 10;

    /// There are no earlier questions of the day.
    static readonly DateTime MinDisplayedDate = new(2025, 2, 1);

    readonly Label _currentStreakText = new() { Style = Fonts.Prize.In(SKColors.White, Hues.Play.Deep(0.55f)), Align = Align.Center };
    readonly Label _inARow = new() { Style = Fonts.Heading };
    readonly Label _longestStreakText = new() { Style = Fonts.Small };
    readonly TimerText _timerText = new() { ServerTime = false, I2Term = "DailyStreak/TimeLeft" };
    readonly Chip _time;
    readonly CheckMark _completedObject = new() { Anchor = Anchor.TopRight };
    readonly Label _hint = new() { Style = Fonts.Small, Align = Align.Center };
    readonly RefreshingEconomyItemView _refreshingFreezes;
    readonly IItemFactory _freezeConfig;

    public DailyStreakView(EconomyAssets items, TieredCurrencyItemConfig rewards, IReadOnlyList<int> milestones)
        : this(new Column(), items, rewards, milestones)
    {
    }

    /// <summary>
    /// Takes the column as a parameter so that one and the same object goes to the base class and,
    /// further down, into the freeze offer on the page.
    /// </summary>
    DailyStreakView(Column rows, EconomyAssets items, TieredCurrencyItemConfig rewards, IReadOnlyList<int> milestones) : base(rows, items.CellVisuals)
    {
        var days = new Grid { Columns = Week, Cell = new(float.NaN, 92) };
        _freezeConfig = items.StreakFreeze;
        _time = new(_timerText) { Tone = Hues.Night };
        _refreshingFreezes = Freezes(items.RowVisuals);
        DateViewPool = new(days, () => new());
        RewardsView = new(rewards, items.RowVisuals);
        var month = new Column(Gaps.XS) { Children = [new Row { Children = [PreviousMonthButton, MonthText, NextMonthButton] }, Weekdays(), days, _hint] };
        var page = new Sides(Gaps.M, leftShare: 0.53f)
        {
            Right = [month],
            Children = [Header(), RewardsView, month, new DailyStreakFreezeOfferView { Children = [rows] }],
        };
        Popup = new(Terms.Get("DailyStreak/Title")) { Broad = Sizes.BroadPopup, Children = [page] };
        // The card hangs lower, so that the balances stay free.
        Popup.Card.Offset = new(0, -Sizes.Balances / 2);
        MilestonesView = Add(new DailyStreakMilestoneView(rewards, milestones, items.RowVisuals) { Active = false });
        InfoView = Add(new DailyStreakInfoView { Active = false });
        LeaderboardView = Add(new DailyStreakLeaderboardView { Active = false });
    }

    /// <summary>
    /// The last tick before midnight, so it still falls on today's date: on 3 May it is
    /// 23:59:59.9999999 of 3 May.
    /// </summary>
    public static DateTime EndOfToday => DeviceClock.Local.Date.AddDays(1).AddTicks(-1);

    public ClickableItemViewPool<DateCellView> DateViewPool { get; }
    public DailyStreakRewardsView RewardsView { get; }
    public DailyStreakMilestoneView MilestonesView { get; }
    public DailyStreakInfoView InfoView { get; }
    public DailyStreakLeaderboardView LeaderboardView { get; }
    public ToolButton LeaderboardButton { get; } = new(Picture.Shipped("trophy"), Hues.Info) { Size = new(84) };
    public MarkButton InfoButton { get; } = new(Mark.Help);
    public MarkButton NextMonthButton { get; } = new(Mark.On);
    public MarkButton PreviousMonthButton { get; } = new(Mark.Back);
    public Label MonthText { get; } = new() { Style = Fonts.Heading, Align = Align.Center, Grow = 1 };
    /// <summary>
    /// Init sets it and the month buttons move it. Between a move and the next Init it is ahead of
    /// the cells on screen.
    /// </summary>
    public DateTime CalendarToDisplay { get; private set; }

    /// The day on which the calendar was filled last.
    public DateTime Today { get; private set; }

    /// <summary>
    /// .NET counts Sunday as 0, so Monday gives 0 and Saturday 5, while Sunday gives -1, which has
    /// to wrap to 6. The plain % operator would leave it at -1.
    /// </summary>
    public static int GetDaysOffsetFromMondayWeekDay(DayOfWeek dayOfWeek) => MathUtils.Mod((int)dayOfWeek - 1, Week);

    /// <summary>
    /// Lengthens the caller's list in place when it is short. An empty list throws, since padding
    /// starts from its last day.
    /// </summary>
    public Task Init(List<DailyStreakData> streakData, DateTime calendarToDisplay, bool fromCompletedDailyQuestion)
    {
        Today = DeviceClock.Local.Date;
        CalendarToDisplay = calendarToDisplay;
        // MonthsAway counts from CalendarToDisplay, so that has to be set first. From 15 March
        // 2025 the step back gives 15 February, which is allowed; from 15 February it gives 15
        // January, and the button is disabled.
        PreviousMonthButton.Enabled = MonthsAway(-1) >= MinDisplayedDate;
        NextMonthButton.Enabled = MonthsAway(1) <= Today.AddYears(YearsAhead);
        // Fills the page with the days that follow: a list of 35 gets 7 more, marked Dummy because
        // they lie outside the month.
        while (streakData.Count < Cells)
            streakData.Add(new() { Date = streakData[^1].Date.AddDays(1), Dummy = true });
        foreach (var (i, cell) in DateViewPool.GetItemViews(streakData.Count).Index())
        {
            // The last cell has no next day; next is then null and neither test for lastInStreak
            // holds.
            var (day, next) = (streakData[i], streakData.ElementAtOrDefault(i + 1));
            // Cells 0, 7, 14 start a week and 6, 13, 20 end one. A cell counts as last in its
            // streak before any Dummy day, whatever its own Streak says, or when it has Streak and
            // the next day has not. Only today's cell can animate, and only if it is completed and
            // the player comes from answering.
            cell.Init(day, rightSideItem: (i + 1) % Week == 0, leftSideItem: i % Week == 0,
                lastInStreak: next is { Dummy: true } || day.Streak && next is { Streak: false },
                animateState: fromCompletedDailyQuestion && day.Completed && day.Date == Today);
        }
        SetMonthText();
        // With nothing stored, a new record is shown in its place.
        ShowStreak(WendlowUserDataManager.GetDailyStreak() ?? new());
        _refreshingFreezes.Init(Wallet.Economy, _freezeConfig);
        _completedObject.Active = WendlowUserDataManager.CompletedTodaysDailyQuestion();
        _timerText.Init(EndOfToday);
        // The countdown matters only while today's question is open, so it gives way to the check
        // mark. This reads the mark's state, which must be set before.
        _time.Active = !_completedObject.Active;
        _hint.Text = Terms.Get(_completedObject.Active ? "DailyStreak/DoneToday" : "DailyStreak/Waiting");
        return Task.CompletedTask;
    }

    /// <summary>
    /// Moves the date only; the cells, the title and the buttons' limits stay as they are until
    /// Init runs.
    /// </summary>
    public void IncreaseMonth() => CalendarToDisplay = MonthsAway(1);

    public void DecreaseMonth() => CalendarToDisplay = MonthsAway(-1);

    public void SetMonthText() => MonthText.Text = CalendarToDisplay.ToString("MMMM yyyy", Terms.Culture);

    /// <summary>
    /// Not awaited, so the click's action ends at once and does not wait for the panel's animation.
    /// </summary>
    public void ShowInfoView() => InfoView.Show(default).Forget();

    static Grid Weekdays()
    {
        var names = Terms.Culture.DateTimeFormat.AbbreviatedDayNames;
        return new()
        {
            Columns = Week,
            Children = [.. Enumerable.Range(1, Week).Select(day => new Label { Text = names[day % Week], Style = Fonts.Small, Align = Align.Center })],
        };
    }

    static RefreshingEconomyItemView Freezes(ItemVisualsHandle visuals)
    {
        var pill = new Pill(Icons.Freeze) { Size = new(150, 56) };
        return new()
        {
            VisualsHandle = visuals,
            AmountText = pill.Amount,
            AnimateUpdate = true,
            MoveTargetScript = pill.Icon.Add(new MoveTargetScript()),
            Children = [pill],
        };
    }

    /// <summary>
    /// Places labels that are fields of the view, so Init and ShowStreak can change them later
    /// without building the header again.
    /// </summary>
    Row Header()
    {
        _currentStreakText.Anchor = Anchor.FillBottom;
        _currentStreakText.Height = 90;
        var flame = new Node2D
        {
            Size = new(190),
            Children =
            [
                new Rays { Tone = Hues.Gold, Size = new(250), Anchor = Anchor.Center },
                new Image(Icons.Streak) { DieCut = true, Solid = false },
                _currentStreakText,
                _completedObject,
            ],
        };
        var stock = new Row(Gaps.S) { Padding = new(Gaps.XS, Gaps.XS, 0, 0), Children = [_refreshingFreezes, _time] };
        var tools = new Column(Gaps.S) { Children = [InfoButton, LeaderboardButton] };
        return new(Gaps.M) { Children = [flame, new Column { Grow = 1, Children = [_inARow, _longestStreakText, stock] }, tools] };
    }

    void ShowStreak(WendlowDailyStreakData streak)
    {
        _currentStreakText.Text = streak.CurrentStreak.ToString();
        // Zero has its own sentence here, because InARow singles out 1 alone and would write "0"
        // before the term.
        _inARow.Text = streak.CurrentStreak == 0 ? Terms.Get("DailyStreak/None") : StreakTexts.InARow(streak.CurrentStreak);
        _longestStreakText.Text = Terms.Format("DailyStreak/Best", StreakTexts.Days(streak.LongestStreak));
    }

    /// <summary>
    /// Drops the time of day, so the limits compare whole dates. AddMonths shortens the day where
    /// it must: 31 January goes to the end of February, and a step back from there does not return
    /// to the 31st.
    /// </summary>
    DateTime MonthsAway(int months) => CalendarToDisplay.Date.AddMonths(months);
}
