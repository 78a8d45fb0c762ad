/*
 * Reads and checks a weekly timetable, refusing a wrong type or foreign content with a fault, then
 * tells through `EndOfPeriodFrom` when a period beginning at a given hour ends.
 */
namespace Wendlow.Content;

/// When an event is open. It is written as the game stores any timed schedule.
public sealed class WeeklySchedule
{
    const string TimedType = "TimedFeatureSchedule";

    internal WeeklySchedule(JsonEntry entry, string content)
    {
        if (entry.Text("Type") != TimedType)
            throw entry.Fault("Type", $"should be {TimedType}");
        if (entry.Text("ContentId") != content)
            throw entry.Fault("ContentId", $"should be {content}");
        Enabled = entry.Flag("Enabled");
        EveryXWeeks = entry.Whole("EveryXWeeks", 1);
        var dates = entry.One("StartEndTime", it => (Start: it.Day("StartTime"), End: it.Day("EndTime")));
        Start = dates.Start;
        End = dates.End;
        if (EveryXWeeks > 1 && Start.DayOfWeek != DayOfWeek.Monday)
            throw entry.Fault("StartEndTime", "should begin on a Monday, from which weeks are counted");
        Periods = entry.Many("ActivePeriods", it => new Period(Weekday(it), it.Whole("StartHour", 0, 23), it.Whole("HoursDuration", 1, 7 * 24 - 1)), 1);
    }

    public bool Enabled { get; }
    public int EveryXWeeks { get; }
    public DateTimeOffset Start { get; }
    public DateTimeOffset End { get; }
    public IReadOnlyList<Period> Periods { get; }

    /// None unless one of its periods begins at this full hour, which is in UTC. The first and the last are cut to its dates.
    public DateTimeOffset? EndOfPeriodFrom(DateTimeOffset time)
    {
        // `End` itself is already outside. With `EveryXWeeks` 2, days 0 to 6 from `Start` count, 7
        // to 13 do not, 14 does again.
        if (!Enabled || time < Start || time >= End || (time - Start).Days / 7 % EveryXWeeks != 0)
            return null;
        foreach (var period in Periods)
        {
            // Hours since the period last began; the added 7 days keep the remainder from going
            // negative. Monday 22:00 for 5 hours, asked on Tuesday at 1:00: 171 % 168 = 3, so 2
            // hours remain.
            var hoursOpen = ((time.DayOfWeek - period.Day + 7) * 24 + time.Hour - period.Hour) % (7 * 24);
            var end = time.AddHours(period.Hours - hoursOpen);
            // At `Start` a period already under way counts as beginning there, with only its
            // remaining hours.
            if (hoursOpen == 0 || time == Start && end > time)
                return end < End ? end : End;
        }
        return null;
    }

    /// <summary>
    /// `TryParse` also accepts numbers, so `IsDefined` is needed to refuse one such as 9.
    /// </summary>
    static DayOfWeek Weekday(JsonEntry entry) => Enum.TryParse<DayOfWeek>(entry.Text("StartWeekday"), out var day) && Enum.IsDefined(day)
        ? day
        : throw entry.Fault("StartWeekday", "should be a weekday such as Monday");

    public sealed record Period(DayOfWeek Day, int Hour, int Hours);
}
