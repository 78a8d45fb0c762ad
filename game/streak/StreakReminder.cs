namespace Wendlow;

/// The last call of a day for its question. There is only one, so a new one takes the place of the old.
public static class StreakReminder
{
    const int Hour = 20;

    public static DateTime TimeOn(DateTime day) => day.Date.AddHours(Hour);

    public static void Schedule(DateTime day) => PushManager.SchedulePush("DailyQuestionPush1", Terms.Get("DailyQuestionStreak/Push1"), TimeOn(day));
}
