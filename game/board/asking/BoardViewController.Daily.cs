using System.Globalization;

namespace Wendlow;

/// The question of the day, which wanders over the board until it is answered.
partial class BoardViewController
{
    /// The ladder of rewards that a streak climbs.
    public TieredCurrencyItemConfig DailyQuestionRewardsConfig { get; set; } = null!;
    public DailyStreakViewController DailyStreakScreen { get; set; } = null!;

    /// The last daily question that she answered right was that of the present day, not one that she has made up for.
    public bool OpenDailyPopup { get; private set; }

    int? DailyQuestionIndex => BoardGame.DailyQuestion.Shown ? BoardGame.DailyQuestion.CurrentTileData.PosIndex : null;

    /// Shows the marker as long as today's question waits, near `finalTile` if there is one.
    public async Task RefreshDailyQuestion(TileData? finalTile)
    {
        var isOn = DailyStreakEventContent.RunsIn(Events);
        BoardGame.DailyQuizCards.Active = isOn;
        if (!BoardGame.IsRetro)
            TurnToToday();
        // Once it stands there, it hops on only when she passes it or has not solved it.
        var stays = BoardGame.DailyQuestion.Active && finalTile == null;
        BoardGame.DailyQuestion.Active = isOn && !WendlowUserDataManager.CompletedTodaysDailyQuestion();
        if (BoardGame.DailyQuestion.Active && !stays)
            await BoardGame.UpdateDailyQuestion(finalTile);
    }

    /// Asks the question of the board's day: today's, or one that she makes up for.
    public async Task LoadDailyQuestion()
    {
        if (BoardGame.CachedDailyQuestion == null)
            return;
        await AutoPopupManager.Instance.RecheckStreakFreezes(Stack, Token);
        if (!BoardGame.IsRetro)
            TurnToToday();
        await Loading(_preloadingTask);
        if (BoardGame.CachedDailyQuestion is not { } question)
            return;
        BoardGame.CachedDailyQuestion = null;
        var day = new DailyQuestionDay(BoardGame.DailyDate, BoardGame.DailyDateFrozen, BoardGame.IsRetro);
        var extendsStreak = false;
        await WhileAsking(question, _dailyQuestionImageCache, () =>
        {
            QuestionScreen.SetDate(day.Date);
            return Ask(QuestionType.DailyQuestion, question, [], BoardGame.DailyQuizCards,
                rewards => extendsStreak = JudgeDailyQuestion(question, day, rewards));
        });
        if (extendsStreak)
            await CelebrateStreak();
        await RefreshDailyQuestion(TileUnderPiece);
    }

    public void ClearDailyStreakData()
    {
        WendlowUserDataManager.ClearDailyStreakData();
        new StreakTrack(DailyQuestionRewardsConfig).Reset();
        RefreshDailyQuestion(null).Forget();
    }

    /// After midnight the question that was fetched is yesterday's.
    void TurnToToday()
    {
        if (BoardGame.DailyDate.Date == DeviceClock.Local.Date)
            return;
        SetDailyQuestionDate(DeviceClock.Local, frozen: false);
        PreloadQuestions(null).Forget();
    }

    /// True when the streak has grown. A day that is made up for is only recorded.
    bool JudgeDailyQuestion(WendlowQuestion question, DailyQuestionDay day, List<IEconomyItem> rewards)
    {
        var now = DeviceClock.Local;
        var correct = QuestionScreen.CorrectAnswers > 0;
        KolvaneTrackingController.Instance?.LogEvent("Answered_Daily_question", new Dictionary<string, string?>
        {
            ["Today"] = day.Date.Date == now.Date ? "1" : "0",
            ["Correct"] = correct ? "1" : "0",
            ["Date"] = day.Date.GetDateInt().ToString(CultureInfo.InvariantCulture),
            ["Streak"] = (WendlowUserDataManager.GetDailyStreak()?.CurrentStreak ?? 0).ToString(CultureInfo.InvariantCulture),
        });
        if (!correct)
        {
            BreakStreak();
            return false;
        }
        // A question that was begun before midnight counts for its own day.
        var completed = !day.IsRetro && day.Date.Date < now.Date ? day.Date : now;
        WendlowUserDataManager.AddDailyStreakDate(day.Date, completed, day.IsFrozen, day.IsRetro);
        OpenDailyPopup = day.Date.Date == completed.Date;
        if (!OpenDailyPopup)
            return false;
        StreakReminder.Schedule(now.AddDays(1));
        RewardAnswer(question, rewards, "DailyQuestion");
        return true;
    }

    async Task CelebrateStreak()
    {
        await AllLanded();
        _autoPopupAwaitTasks.Clear();
        await OpenStreak(celebrate: true);
    }

    Task OpenStreak(bool celebrate)
    {
        DailyStreakScreen.FromCompletedDailyQuestion = celebrate;
        return Stack.Push(DailyStreakScreen);
    }

    /// As it was when the question began; the board's own date may move on meanwhile.
    readonly record struct DailyQuestionDay(DateTime Date, bool IsFrozen, bool IsRetro);
}
