using Tallymar;
using Wendlow;
using static Wendlow.DateCellView;

namespace Tests.Streak;

public sealed class StreakScreenTests : StreakPlay
{
    [Fact]
    public void Its_level_brings_the_question_the_button_and_the_reminders()
    {
        BeginAtHome();
        Assert.Null(Scene.First<DailyStreakHudButtonItemView>());
        var levels = Controller.Assets.Items.Experience;
        levels.ClaimTier(levels.TierGoals.ToList().IndexOf(100) - 1);
        while (WendlowUserDataManager.GetPlayerScore() < 100)
            WendlowUserDataManager.IncreaseWorldCorrectQuestions();
        Roll(1);
        Loop.StepUntil(() =>
        {
            if (Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!.CurrentViewController is ExperienceLevelUpViewController)
                Player.Strike(Key.Escape);
            return Table.DailyQuestion.Shown && Scene.First<DailyStreakHudButtonItemView>() is { Shown: true };
        }, what: "the question of the day");
        App.Tell(focused: false, paused: false);
        Loop.Step();
        Assert.True(PushManager.IsScheduled("DailyQuestionPush0") && PushManager.IsScheduled("DailyQuestionPush1"));
    }

    [Theory]
    [InlineData(2027, 2, 0)]
    [InlineData(2026, 3, 6)]
    public void A_page_has_six_weeks_from_a_Monday_on(int year, int month, int fillers)
    {
        SitUnlocked();
        OpenScreen();
        var first = new DateTime(year, month, 1);
        Finish(Controller.DailyStreakScreen.InitCalendar(first));
        var days = Screen.DateViewPool.GetItemViews().Select(cell => cell.Data).ToList();
        Assert.Equal(Enumerable.Range(-fillers, 42).Select(offset => first.AddDays(offset)), days.Select(day => day.Date));
        Assert.All(days, day => Assert.Equal(day.Date.Month != month, day.CellState == CellStates.Dummy));
    }

    [Fact]
    public void The_band_of_a_streak_ends_with_the_month()
    {
        SitUnlocked();
        // It began on the last day of the month before.
        Played(Today.Day + 1, lastAgo: 0);
        OpenScreen();
        var last = Today.AddDays(-Today.Day);
        Finish(Controller.DailyStreakScreen.InitCalendar(last));
        Assert.Single(Cell(last).FindAll<RoundedImage>(), it => it.Shown);
    }

    [Fact]
    public void Each_day_looks_as_it_was_won()
    {
        SitUnlocked();
        Controller.DailyStreakScreen.AddMockData();
        (int Ago, CellStates Look)[] expected =
        [
            (19, CellStates.CompletedOldStreak), (17, CellStates.MissedDay), (16, CellStates.CompletedNoStreak), (14, CellStates.CompletedRetrospect),
            (12, CellStates.CompletedCurrentStreak), (5, CellStates.Frozen), (0, CellStates.Today), (-1, CellStates.UpcomingDay),
        ];
        Assert.All(expected, it => Assert.Equal(it.Look,
            DailyStreakViewController.GetCalendarMonthData(Today.AddDays(-it.Ago)).Single(day => day.Date == Today.AddDays(-it.Ago)).CellState));
    }

    [Fact]
    public void A_day_is_replayed_for_a_film_and_today_still_begins_a_streak()
    {
        SitUnlocked();
        OpenScreen();
        var before = Counters();
        var day = Today.AddMonths(-1);
        Player.Tap(Screen.PreviousMonthButton);
        Player.WaitFor(day.ToString("MMMM yyyy", Terms.Culture));
        Player.Tap(Cell(day));
        Player.Tap("Watch");
        AnswerRight();
        Player.WaitFor(day.ToString("MMMM yyyy", Terms.Culture));
        Assert.Equal((CellStates.CompletedRetrospect, 1), (Cell(day).CellStateChanger.CurrentState, Owned("PlayDayAd")));
        Assert.Equal((0, 0, true), (Streak.CurrentStreak, Owned("QuestionStreak"), Table.DailyQuestion.Shown));
        Player.Wait(1);
        Assert.Equal(before, Counters());
        CloseScreen();

        AnswerToday(expectedStreak: 1);
    }

    [Fact]
    public void Each_reward_that_was_reached_is_paid_once()
    {
        SitUnlocked();
        new StreakTrack(Controller.DailyQuestionRewardsConfig).Claim(30);
        Controller.DailyQuestionRewardsConfig.GetTier(100)!.TierReward.Rewards.RemoveAt(0);
        Played(101, lastAgo: 0);
        for (var visit = 0; visit < 2; visit++)
        {
            OpenScreen();
            CloseScreen();
        }
        Assert.Equal(["Daily streak 150", "Daily streak 75"], Gains("Dice").Where(it => it.StartsWith("Daily")).Order());
    }

    [Fact]
    public void A_box_is_opened_over_the_screen_and_paid_once_even_if_the_game_closes()
    {
        SitUnlocked();
        new StreakTrack(Controller.DailyQuestionRewardsConfig).Claim(3);
        Played(7, lastAgo: 0);
        OpenScreen();
        Loop.StepUntil(() => Scene.First<CollectLootBoxItemView>() != null, what: "the box");
        SaveAndBegin();
        Loop.StepUntil(() => Scene.First<CollectLootBoxItemView>() != null, what: "the box again");
        Assert.Equal((1, 7), (Owned("LootBox"), Owned("StreakReward")));
    }

    [Fact]
    public void At_midnight_a_new_question_comes_and_the_streak_goes_on()
    {
        SitUnlocked();
        AnswerToday(expectedStreak: 1);
        Finish(Controller.PreloadQuestions(null));
        var old = Table.CachedDailyQuestion!.QuestionId;
        Assert.True(HudButton.Find<CheckMark>()!.Shown);
        OpenScreen();
        Assert.False(Table.DailyQuestion.Shown);

        DeviceClock.Move(TimeSpan.FromDays(1));
        Player.WaitFor("Today's question is waiting on the board. Land on it!");
        Assert.Equal(CellStates.Today, Cell(Today).CellStateChanger.CurrentState);
        CloseScreen();
        Loop.StepUntil(() => Table.DailyQuestion.Shown && Table.CachedDailyQuestion != null, what: "the new question");
        Assert.NotEqual(old, Table.CachedDailyQuestion!.QuestionId);
        Assert.False(HudButton.Find<CheckMark>()!.Shown);
        AnswerToday(expectedStreak: 2);
    }

    static IEnumerable<string> Counters() =>
    [
        .. Scene.First<CurrencyHUDView>()!.CurrencyItemPool.GetItemViews()
            .Where(row => row.VisibleStateChanger?.CurrentState == true).Select(row => row.TypeName),
    ];
}
