using static Vistrel.DateTimeExtensions;

namespace Wendlow;

/// The streak of daily questions. Its days are those of the player's own calendar.
partial class WendlowUserDataManager
{
    /// The preference in which the streak's screens keep what they showed last; -1 for nothing.
    public const string LastSeenStreakPrefName = "lastSeenStreak";

    static DateTime Today => DeviceClock.Local.Date;
    static int LastStreakDate => Data.DailyStreakData?.LastStreakDate ?? 0;

    public static WendlowDailyStreakData? GetDailyStreak()
    {
        if (Data.DailyStreakData == null)
            ChangeIfLoaded(it => it.DailyStreakData = new());
        return Data.DailyStreakData;
    }

    /// Takes over days and counters; what was seen and offered stays.
    public static void SetDailyStreak(WendlowDailyStreakData data) => ChangeStreak(streak =>
    {
        streak.CompletedDays = [.. data.CompletedDays];
        streak.CurrentStreak = data.CurrentStreak;
        streak.LongestStreak = data.LongestStreak;
        streak.LastStreakDate = data.LastStreakDate;
    });

    public static void SetDailyStreakSeen() => ChangeStreak(streak => streak.LastSeenDate = Today.GetDateInt());

    public static void SetFreezeOfferDate(int date) => ChangeStreak(streak => streak.FreezeOfferDate = date);

    public static void AddFreezeStreakDate(DateTime date) => ChangeStreak(streak => streak.AddFrozenDay(date));

    public static void AddDailyStreakDate(DateTime date, DateTime dateNow, bool frozen, bool isRetro) =>
        ChangeStreak(streak => streak.AddCompletedDay(date, dateNow, frozen, isRetro));

    public static void ResetDailyStreak() => ChangeStreak(streak => streak.ResetStreak());

    /// Forgets all of it, the days and the record too.
    public static void ClearDailyStreakData()
    {
        if (UserData?.DailyStreakData == null)
            return;
        Preferences.Player.Set(LastSeenStreakPrefName, -1);
        Change(it => it.DailyStreakData = new());
    }

    /// A day that comes twice, because she flies west or a clock is put right, asks once.
    public static bool CompletedTodaysDailyQuestion() => Data.DailyStreakData?.GetCompletedDays() is { } days
        && days.Exists(day => day.Date == Today) && days.Exists(day => day.IsAnswered && (day.Date - Today).Days is 0 or 1);

    /// The days between the streak's last one and today: 0 if that was yesterday, -1 if it is today, less if it is still to come.
    public static int MissedDailyStreakDays() => LastStreakDate == 0 ? 0 : (Today - FromDateInt(LastStreakDate)).Days - 1;

    /// From the second missed day on, and as long as there is no streak.
    public static bool MissedDailyStreak() => LastStreakDate == 0 || MissedDailyStreakDays() > 1;

    /// The newest run of days without a gap. A frozen day counts, one that was made up for later does not.
    public static int SizeOfLastStreak()
    {
        var last = LastStreakDate;
        var days = (GetDailyStreak()?.GetCompletedDays() ?? [])
            .Where(day => (day.IsStreak || day.StreakStart) && (last == 0 || day.DayNumber <= last)).Select(day => FromDateInt(day.DayNumber));
        var later = FromDateInt(last);
        var size = 0;
        foreach (var day in days.OrderDescending())
        {
            if ((later - day).Days > 1)
                break;
            size++;
            later = day;
        }
        return size;
    }

    /// The newest first. None once the streak is broken.
    public static List<int> GetCurrentStreakDates()
    {
        var size = SizeOfLastStreak();
        var last = FromDateInt(LastStreakDate);
        return last >= Today.AddDays(-1) ? [.. Enumerable.Range(0, size).Select(back => last.AddDays(-back).GetDateInt())] : [];
    }

    /// Answers on days that are still to come: was the clock ahead when she gave them, or is it behind now? She answers once a day, so a clock that was
    /// ahead leaves no more of them than days have gone by since the answer before them. When all answers are to come this says no, and the recount
    /// leaves such a streak alone.
    public static bool IsClockBehind(WendlowDailyStreakData streak) =>
        streak.GetCompletedDays().Where(day => day.IsAnswered && !day.IsCompletedRetrospect).Reverse().Index()
            .FirstOrDefault(it => it.Item.Date <= Today) is (var toCome, { } last) && toCome > (Today - last.Date).Days + 1;

    /// Counts the streak anew from those days on record that have come. A wrong clock may have added later ones, or have ended the streak.
    /// Takes back the freezes that were laid on days which she can still answer, and returns their number.
    public static int RecountStreak(WendlowDailyStreakData streak)
    {
        var next = Today.AddDays(CompletedTodaysDailyQuestion() ? 1 : 0);
        var freezes = 0;
        while (streak.CompletedDays.Remove(WendlowDailyStreakDate.Code(next.AddDays(freezes), WendlowDailyStreakDate.Frozen)))
            freezes++;
        var days = streak.GetCompletedDays();
        // A day that went on from one which she has missed after all was answered ahead, and does not hide the gap.
        var last = days.Where(day => !day.IsCompletedRetrospect && day.DayNumber <= next.GetDateInt()).OrderByDescending(day => day.DayNumber)
            .FirstOrDefault(day => day.StreakStart || days.Exists(before => before.Date.AddDays(1) == day.Date))?.DayNumber ?? streak.LastStreakDate;
        // One that is really over stays so.
        if (streak.LastStreakDate > 0 || last >= Today.AddDays(-1).GetDateInt())
            streak.LastStreakDate = last;
        streak.SetCurrentStreak(GetCurrentStreakDates().Count);
        return freezes;
    }

    static void ChangeStreak(Action<WendlowDailyStreakData> change) => ChangeIfLoaded(it => change(it.DailyStreakData ??= new()));
}
