/*
 * Builds the days of one calendar page and picks the state in which each is drawn.
 * GetCalendarMonthData sets flags on each day from the stored days and the device's local date,
 * then hands the list to SetStates. That turns the flags into a state and leaves completed and
 * frozen days to HandleCompletedDay, which also looks at the current streak and the day after. The
 * list must hold consecutive days in order, since the next entry is read as the next day.
 */
using static Wendlow.DateCellView;

namespace Wendlow;

/// Turns the stored days into a page of the calendar.
partial class DailyStreakViewController
{
    /// The days of the month, after those of the month before that fill its first week from Monday on.
    public static List<DailyStreakData> GetCalendarMonthData(DateTime dateTime)
    {
        var played = WendlowUserDataManager.GetDailyStreak()?.GetCompletedDays() ?? [];
        // Two entries for one date would make ToDictionary throw, so only the first of them is
        // kept.
        var byDate = played.DistinctBy(day => day.Date).ToDictionary(day => day.Date);
        var today = DeviceClock.Local.Date;
        // Days completed in retrospect don't count, so answering an old question does not move her
        // beginning back. Today is appended so that Min has a value when nothing is stored.
        var began = played.Where(day => !day.IsCompletedRetrospect).Select(day => day.Date).Append(today).Min();
        var first = new DateTime(dateTime.Year, dateTime.Month, 1);
        var offset = DailyStreakView.GetDaysOffsetFromMondayWeekDay(first.DayOfWeek);
        // With an offset of 2 and 30 days in the month, the numbers run from -2 to 29: two days
        // that fill the week, then the whole month.
        var days = Enumerable.Range(-offset, offset + DateTime.DaysInMonth(first.Year, first.Month)).Select(i => Day(first.AddDays(i))).ToList();
        SetStates(days);
        return days;

        DailyStreakData Day(DateTime date)
        {
            // Tested before the coming days, so the filling days of a future month are dummies as
            // well.
            if (date < first)
                return new() { Date = date, Dummy = true };
            if (date > today)
                return new() { Date = date, Coming = true };
            var code = byDate.GetValueOrDefault(date);
            return new()
            {
                Date = date,
                Today = date == today,
                PreviousDay = date < today,
                BeforeHerTime = date < began,
                Completed = code != null,
                Frozen = code is { IsFrozen: true },
                Streak = code is { IsStreak: true },
                StreakStart = code is { StreakStart: true },
                CompletedRetro = code is { IsCompletedRetrospect: true } or { IsFrozenCompletedRetrospect: true },
            };
        }
    }

    public static void SetStates(List<DailyStreakData> streakDatas)
    {
        var streakDates = WendlowUserDataManager.GetCurrentStreakDates();
        foreach (var day in streakDatas)
            if (day.Dummy)
                day.CellState = CellStates.Dummy;
            else if (day.Coming)
                day.CellState = CellStates.UpcomingDay;
            else if (day.Completed || day.Frozen)
                HandleCompletedDay(day, streakDatas, streakDates);
            else if (day.Today)
                day.CellState = CellStates.Today;
            else if (day.PreviousDay)
                day.CellState = CellStates.MissedDay;
    }

    public static void HandleCompletedDay(DailyStreakData data, List<DailyStreakData> streakDatas, List<int> streakDates)
    {
        var inCurrent = CheckCurrentStreak(data, streakDates);
        // The first match wins. A frozen day stays Frozen even within the current streak, which is
        // why CurrentFrozen is kept beside the state.
        data.CellState = data switch
        {
            { Streak: false, StreakStart: false } => data.CompletedRetro ? CellStates.CompletedRetrospect : CellStates.CompletedNoStreak,
            { Today: true } => CellStates.CompletedCurrentStreak,
            { Frozen: true } => CellStates.Frozen,
            _ when inCurrent => CellStates.CompletedCurrentStreak,
            { StreakStart: true } => CheckStreakSize(data, streakDatas) switch
            {
                (_, NextIsToday: true) => CellStates.CompletedCurrentStreak,
                (Count: < 1, _) => CellStates.CompletedNoStreak,
                _ => CellStates.CompletedOldStreak,
            },
            _ => CellStates.CompletedOldStreak,
        };
        data.CurrentFrozen = inCurrent && data.CellState == CellStates.Frozen;
    }

    public static bool CheckCurrentStreak(DailyStreakData data, List<int> currentStreakDates) => currentStreakDates.Contains(data.Date.GetDateInt());

    /// A first day belongs to a run only when another one follows it, or still can.
    public static (int Count, bool NextIsToday) CheckStreakSize(DailyStreakData data, List<DailyStreakData> streakDatas)
    {
        var next = data.Date.AddDays(1);
        var nextIsToday = next.Date == DeviceClock.Local.Date;
        if (nextIsToday)
            Log.Info($"Current Streak{next}");
        var goesOn = streakDatas.ElementAtOrDefault(streakDatas.IndexOf(data) + 1) is { Streak: true } or { Today: true };
        // A start yesterday with today next in the list gives (2, true) and counts as current. An
        // older start whose next day is no streak day gives (0, false) and is shown without a
        // streak.
        return ((nextIsToday ? 1 : 0) + (goesOn ? 1 : 0), nextIsToday);
    }
}
