namespace Wendlow;

/// Makes the game's schedules of the table that it shares with the service.
public static class WeeklyEventExtensions
{
    public static IEnumerable<TimedFeatureSchedule> TimedSchedules(this WeeklyEvent weekly) => weekly.Schedules.Select(it =>
        new TimedFeatureSchedule(it.Enabled, it.Start.UtcDateTime, it.End.UtcDateTime, [.. it.Periods.Select(Weekday)])
        {
            Id = weekly.Name,
            EveryXWeeks = it.EveryXWeeks,
        });

    /// The one that is open, or else opens next.
    public static TimedFeatureSchedule ScheduleAt(this WeeklyEvent weekly, DateTime time) =>
        weekly.TimedSchedules().MinBy(it => (!it.Enabled || it.EndTime(time) <= time, it.StartTime(time)))!;

    static WeekdayPeriod Weekday(WeeklySchedule.Period period) => new(period.Day, period.Hour, period.Hours);
}
