using Newtonsoft.Json;

namespace Vistrel;

/// The same hours in every week, in UTC, from one weekday and hour up to another.
/// It counts whole seconds and includes the last, so at 10:00:00.5 a period up to 10:00 still runs.
[JsonConverter(typeof(WeekdayPeriodConverter))]
public class WeekdayPeriod(DayOfWeek startWeekday, int startHour, DayOfWeek endWeekday, int endHour) : IPeriodConfig
{
    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    public WeekdayPeriod(DayOfWeek startWeekday, int startHour, int hoursDuration)
        : this(startWeekday, startHour, (DayOfWeek)(((int)startWeekday + (startHour + hoursDuration) / 24) % 7), (startHour + hoursDuration) % 24)
    {
    }

    public DayOfWeek StartWeekday { get; set; } = startWeekday;
    public int StartHour { get; set; } = startHour;
    public DayOfWeek EndWeekday { get; set; } = endWeekday;
    public int EndHour { get; set; } = endHour;

    TimeSpan Length => WithinWeek(new TimeSpan(EndWeekday - StartWeekday, EndHour - StartHour, 0, 0));

    public bool IsActive(DateTime time) => SinceStart(time) < Length + TimeSpan.FromSeconds(1);

    /// The start of the window that is open, or else of the next one.
    public DateTime StartTime(DateTime referenceTime) => IsActive(referenceTime) ? LastStart(referenceTime) : LastStart(referenceTime) + Week;

    /// The end of the window that is open, or else of the last one.
    public DateTime EndTime(DateTime referenceTime) => LastStart(referenceTime) + Length;

    public DateTime? GetNextStartTime(DateTime currentTime) => LastStart(currentTime) + Week;

    static TimeSpan WithinWeek(TimeSpan span) => new((span.Ticks % Week.Ticks + Week.Ticks) % Week.Ticks);

    DateTime LastStart(DateTime time) => time - SinceStart(time);

    TimeSpan SinceStart(DateTime time) => WithinWeek(new TimeSpan(time.DayOfWeek - StartWeekday, -StartHour, 0, 0) + time.TimeOfDay);
}
