using Tallymar;
using Wendlow;

namespace Tests.Streak;

/// Days that come twice, and days that pass while something waits.
public sealed class StreakOverTimeTests : StreakPlay
{
    /// She answers after midnight and flies west, or the clock is wrong for one start.
    [Theory]
    [InlineData(6)]
    [InlineData(80)]
    public void A_day_that_comes_twice_leaves_the_streak_as_it_is(int hoursBack)
    {
        SitUnlocked();
        DeviceClock.Move(TimeSpan.FromHours(12.5));
        Player.Wait(1);
        Played(9, lastAgo: 1);
        Claimed(7);
        AnswerToday(expectedStreak: 10);

        DeviceClock.Move(TimeSpan.FromHours(-hoursBack));
        ComeBack();
        Assert.Equal((10, false), (Streak.CurrentStreak, Table.DailyQuestion.Shown));

        DeviceClock.Move(TimeSpan.FromHours(hoursBack + 24));
        ComeBack();
        AnswerToday(expectedStreak: 11);
    }

    [Theory]
    [InlineData(0, "Save your streak?")]
    [InlineData(5, "Streak saved!")]
    public void A_clock_that_was_ahead_costs_no_freezes_and_pays_no_reward_again(int freezes, string says)
    {
        SitUnlocked();
        Played(4, lastAgo: 1);
        Claimed(3);
        Wallet.Economy.UpdateItem("StreakFreeze".GetEconomyItem(freezes)!);
        DeviceClock.Move(TimeSpan.FromDays(3));
        SaveAndBegin();
        Player.WaitFor(says);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");

        DeviceClock.Move(TimeSpan.FromDays(-3));
        ComeBack();
        AnswerToday(expectedStreak: 5);
        Assert.Equal(freezes, Owned("StreakFreeze"));
        Assert.DoesNotContain(Gains("Dice"), it => it.StartsWith("Daily"));
    }

    /// Until today she has answered (a), frozen (f) or missed days. Then the clock is behind for one start, or it was ahead and is put right.
    [Theory]
    [InlineData("aa---aaaaaaaaa", 10, "Roll", 9)]
    [InlineData("aaafaaaaaaaaaa", 11, "Roll", 14)]
    [InlineData("aaaafa", 2, "A freeze saved your streak.", 6)]
    public void Days_on_record_that_come_again_cost_neither_streak_nor_freezes(string record, int daysBack, string says, int streak)
    {
        SitUnlocked();
        Wallet.Economy.UpdateItem("StreakFreeze".GetEconomyItem(3)!);
        foreach (var (i, how) in record.Index().Where(it => it.Item != '-'))
        {
            var day = Today.AddDays(i + 1 - record.Length);
            if (how == 'f')
                WendlowUserDataManager.AddFreezeStreakDate(day);
            else
                WendlowUserDataManager.AddDailyStreakDate(day, day, frozen: false, isRetro: false);
        }
        foreach (var (days, then) in new[] { (-daysBack, "Roll"), (daysBack, says), (1, "Roll") })
        {
            DeviceClock.Move(TimeSpan.FromDays(days));
            SaveAndBegin();
            Player.WaitFor(then);
        }
        Assert.Equal((streak, 3), (Streak.CurrentStreak, Owned("StreakFreeze")));
    }

    [Fact]
    public void A_reward_that_she_has_earned_is_hers_though_the_game_closes_and_the_streak_breaks()
    {
        SitUnlocked();
        Played(2, lastAgo: 1);
        Ask(QuestionType.DailyQuestion).Forget();
        AnswerRight();
        Loop.Step();
        DeviceClock.Move(TimeSpan.FromDays(10));
        SaveAndBegin();
        Player.WaitFor("Streak over");
        Assert.Contains("Daily streak 10", Gains("Dice"));
    }

    /// The offer opens at midnight, in a window that she has left open, and she comes back after a week.
    [Fact]
    public void An_offer_that_cannot_save_the_streak_any_more_goes_by_itself()
    {
        SitUnlocked();
        Played(4, lastAgo: 1);
        Claimed(3);
        Wallet.Economy.UpdateItem("StreakFreeze".GetEconomyItem(0)!);
        DeviceClock.Move(TimeSpan.FromDays(1));
        Player.WaitFor("Save your streak?");
        DeviceClock.Move(TimeSpan.FromDays(7));
        Player.WaitFor("Streak over");
    }

    static void Claimed(int day) => new StreakTrack(Controller.DailyQuestionRewardsConfig).Claim(day);

    void ComeBack()
    {
        SaveAndBegin();
        Player.WaitFor("Roll");
        UnlockStreak();
    }
}
