/*
 * Checks how completed days are stored, counted and repaired. The theories work on a bare streak
 * object with fixed dates, the other tests on the static document and the device clock. The
 * running count and the list of days are separate: ResetDailyStreak clears only the count, and
 * RecountStreak can restore it from the days.
 */
using Wendlow;
using static Wendlow.WendlowUserDataManager;

namespace Tests.Document;

/// The stored days of the streak. Behind the six digits of the date stands how the day was won: 0 began a streak, 1 continued it,
/// 2 was frozen, 98 was answered later, and 99 was frozen and answered later.
public sealed class StreakTests : IDisposable
{
    readonly GameLoop _loop = new();

    public StreakTests() => WendlowUserDataManager.Data = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Today is the 12th. After the 11th the streak grows from 3 to 4; after the 10th it starts
    /// again at 1, even when marked as answered later. An answer for the 5th is stored but leaves
    /// the length at 3.
    /// </summary>
    [Theory]
    [InlineData(240311, 12, false, 2403121, 4)]
    [InlineData(240310, 12, false, 2403120, 1)]
    [InlineData(240310, 12, true, 24031298, 1)]
    [InlineData(240311, 5, true, 24030598, 3)]
    [InlineData(240311, 5, false, 2403050, 3)]
    public void Only_todays_answer_moves_the_streak(int last, int day, bool retro, int code, int length)
    {
        var streak = new WendlowDailyStreakData { LastStreakDate = last, CurrentStreak = 3, LongestStreak = 3 };
        streak.AddCompletedDay(new(2024, 3, day), new(2024, 3, 12), frozen: false, retro);
        Assert.Equal((code, length, Math.Max(3, length)), (Assert.Single(streak.CompletedDays), streak.CurrentStreak, streak.LongestStreak));
        Assert.Equal(new(2024, 3, day), streak.GetCompletedDays()[0].Date);
    }

    [Theory]
    [InlineData(2403122, 24031299)]
    [InlineData(24031299, 24031299)]
    [InlineData(2403121, 24031298)]
    public void A_day_that_is_made_up_for_remembers_whether_it_was_frozen(int before, int after)
    {
        var streak = new WendlowDailyStreakData { CompletedDays = [before] };
        // The stored code decides, not the argument: frozen is true in each case, yet a day stored
        // with 1 becomes 98. The new code replaces the old entry, so one remains.
        streak.AddCompletedDay(new(2024, 3, 12), new(2024, 3, 14), frozen: true, isRetro: true);
        Assert.Equal([after], streak.CompletedDays);
    }

    /// Each day the clock is right once, and once far ahead, or in a past year because its battery is empty.
    [Theory]
    [InlineData(9)]
    [InlineData(-400)]
    [InlineData(-9800)]
    [InlineData(-17000)]
    public void A_wrong_clock_costs_no_streak(int off)
    {
        // Each round moves the clock by one day in total. With off = 9 the right answers fall on
        // days 1 to 4 and the wrong ones on days 10 to 13, so no day is answered twice.
        for (var day = 1; day < 5; day++)
        {
            Answer();
            Assert.Equal((day, day), (GetDailyStreak()!.CurrentStreak, SizeOfLastStreak()));
            DeviceClock.Move(TimeSpan.FromDays(off));
            Answer();
            // With the wrong day the game takes the streak for broken.
            ResetDailyStreak();
            DeviceClock.Move(TimeSpan.FromDays(1 - off));
        }

        static void Answer()
        {
            // Undoes the reset of the round before by counting the stored days again; without it
            // the next right answer would begin at 1.
            RecountStreak(GetDailyStreak()!);
            Assert.False(CompletedTodaysDailyQuestion());
            AddDailyStreakDate(DeviceClock.Local, DeviceClock.Local, frozen: false, isRetro: false);
            Assert.True(CompletedTodaysDailyQuestion());
        }
    }

    [Fact]
    public void A_streak_lasts_over_a_frozen_day_and_ends_at_a_gap()
    {
        var today = DeviceClock.Local.Date;
        foreach (var ago in new[] { 9, 8, 3, 2 })
            AddDailyStreakDate(today.AddDays(-ago), today.AddDays(-ago), frozen: false, isRetro: false);
        // Only yesterday is missing, which can still be made up for, so the streak does not count
        // as missed. Its size is 2, because the gap from 7 to 4 days ago cuts off the older pair.
        Assert.Equal((1, false, 2), (MissedDailyStreakDays(), MissedDailyStreak(), SizeOfLastStreak()));
        Assert.Empty(GetCurrentStreakDates());

        AddFreezeStreakDate(today.AddDays(-1));
        AddDailyStreakDate(today, today, frozen: false, isRetro: false);
        Assert.True(CompletedTodaysDailyQuestion());
        // The dates run from today backwards, and the frozen day counts as one of the four.
        Assert.Equal(Enumerable.Range(0, 4).Select(ago => today.AddDays(-ago).GetDateInt()), GetCurrentStreakDates());

        ResetDailyStreak();
        Assert.Equal((0, 4, 4), (GetDailyStreak()!.CurrentStreak, GetDailyStreak()!.LongestStreak, SizeOfLastStreak()));
        ClearDailyStreakData();
        Assert.Equal(0, SizeOfLastStreak());
    }
}
