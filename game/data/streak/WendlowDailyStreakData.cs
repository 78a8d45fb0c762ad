using static Wendlow.WendlowDailyStreakDate;

namespace Wendlow;

/// On which days in a row the daily question was answered. A day is a number such as 250105 for 5 January 2025.
public sealed class WendlowDailyStreakData
{
    public int CurrentStreak { get; set; }
    public int LongestStreak { get; set; }
    public int LastStreakDate { get; set; }
    /// Not filled today: the screens keep what they showed last in a preference.
    public int LastSeenDate { get; set; }

    /// Days with a digit or two behind them, which tell how the day was won.
    public List<int> CompletedDays { get; set => field = value ?? []; } = [];

    /// The last day before the gap of which the player was told last.
    [JsonProperty("freezeOfferDate")] public int FreezeOfferDate { get; set; }

    public List<WendlowDailyStreakDate> GetCompletedDays() => [.. CompletedDays.Select(code => new WendlowDailyStreakDate(code))];

    public void IncreaseStreak() => SetCurrentStreak(CurrentStreak + 1);

    public void SetCurrentStreak(int streak)
    {
        CurrentStreak = streak;
        LongestStreak = Math.Max(LongestStreak, streak);
    }

    /// The days and the record stay.
    public void ResetStreak()
    {
        CurrentStreak = 0;
        LastStreakDate = 0;
    }

    public void AddFrozenDay(DateTime day)
    {
        LastStreakDate = day.GetDateInt();
        IncreaseStreak();
        if (!CompletedDays.Contains(Code(day, Frozen)))
            CompletedDays.Add(Code(day, Frozen));
    }

    /// Only today's answer moves the streak. Whether the day was frozen is read from the record, whatever `frozen` says.
    public void AddCompletedDay(DateTime day, DateTime dateNow, bool frozen, bool isRetro)
    {
        var number = day.GetDateInt();
        if (GetCompletedDays().FindIndex(known => known.DayNumber == number) is >= 0 and var index)
        {
            AddRetrospectDay(day, index);
            return;
        }
        var isToday = number == dateNow.GetDateInt();
        var continues = isToday && LastStreakDate == day.AddDays(-1).GetDateInt();
        if (isToday)
        {
            SetCurrentStreak(continues ? CurrentStreak + 1 : 1);
            LastStreakDate = number;
        }
        CompletedDays.Add(Code(day, continues ? Continued : isRetro ? Retrospect : Start));
    }

    /// A frozen day goes on holding the streak together.
    public void AddRetrospectDay(DateTime day, int dayIndex) =>
        CompletedDays[dayIndex] = Code(day, new WendlowDailyStreakDate(CompletedDays[dayIndex]).IsFrozen ? FrozenRetrospect : Retrospect);
}
