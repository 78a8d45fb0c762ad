/*
 * Pins down when schedules are active, when they start, end and start next, and which JSON forms
 * they accept. Most tests build a schedule through Calendar and ask it about fixed moments, so the
 * time is an argument and no clock is involved. The later tests cover schedules that depend on
 * state: one remembers the day it was first asked for, another gets its last activation through a
 * callback.
 */
using static Tests.Features.Calendar;

namespace Tests.Features;

public sealed class ScheduleTests : IDisposable
{
    /// <summary>
    /// 22:00 on Friday plus 28 hours is 02:00 on Sunday, for example from 01-05 22:00 to 01-07
    /// 02:00.
    /// </summary>
    static readonly string Weekend = Window("Friday", 22, 28);

    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The last second of a window still counts: 02:00:00.5 is active, 02:00:01 is not. The window
    /// of 05-31 would run to 06-02 but is cut at the end date, and that moment itself is already
    /// inactive. Between windows the start and end are those of the coming one, or of the last one
    /// when none follows.
    /// </summary>
    [Theory]
    [InlineData("01-05 21:59:59", false, "01-05 22:00", "01-07 02:00", "01-05 22:00")]
    [InlineData("01-05 22:00:00", true, "01-05 22:00", "01-07 02:00", "01-12 22:00")]
    [InlineData("01-07 02:00:00.5", true, "01-05 22:00", "01-07 02:00", "01-12 22:00")]
    [InlineData("01-07 02:00:01", false, "01-12 22:00", "01-14 02:00", "01-12 22:00")]
    [InlineData("05-31 23:59:59", true, "05-31 22:00", "06-01 00:00", null)]
    [InlineData("06-01 00:00:00", false, "05-31 22:00", "06-01 00:00", null)]
    public void A_window_from_Friday_night_for_28_hours(string time, bool active, string start, string end, string? next)
    {
        var schedule = Schedule(Weekend);
        Assert.Equal((active, At(start), At(end)), (schedule.IsActive(At(time)), schedule.StartTime(At(time)), schedule.EndTime(At(time))));
        Assert.Equal(next == null ? null : At(next), schedule.GetNextStartTime(At(time)));
    }

    /// <summary>
    /// Neighbouring whole days join into one window, while the overlapping Saturday and Monday
    /// windows of the third case stay apart and are sorted by their start. A weekday may be a name,
    /// a number or a number in quotes, with 0 for Sunday. A single object may stand without a list,
    /// and what it leaves out counts as Sunday or hour 0.
    /// </summary>
    [Theory]
    [InlineData("""["Saturday", "Sunday", "Tuesday"]""", "Saturday 0-Monday 0, Tuesday 0-Wednesday 0")]
    [InlineData("""["Friday", "6"]""", "Friday 0-Sunday 0")]
    [InlineData("""["Monday", {"StartWeekday": 6, "StartHour": 20, "EndWeekday": "Monday", "EndHour": 4}]""", "Saturday 20-Monday 4, Monday 0-Tuesday 0")]
    // Numbers beyond the week stand for its first and last day, and a whole week needs no window.
    [InlineData("""["-3", "1", "2", "3", "4", "5", "9"]""", "")]
    [InlineData("""{"EndHour": 5}""", "Sunday 0-Sunday 5")]
    public void Windows_are_read_in_all_their_forms_and_written_in_one(string windows, string read)
    {
        // Writing and reading once more shows that the written form keeps the same windows.
        var again = Json.Read<TimedFeatureSchedule>(Json.Write(Schedule(windows)));
        Assert.Equal(read, string.Join(", ", again.ActivePeriods.Select(it => $"{it.StartWeekday} {it.StartHour}-{it.EndWeekday} {it.EndHour}")));
    }

    /// <summary>
    /// A bare number is no day, and a duration needs a start weekday, although an end hour alone is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("[3]")]
    [InlineData("""["Someday"]""")]
    [InlineData("""{"StartHour": 3, "HoursDuration": 5}""")]
    public void Other_forms_are_refused(string windows) => Assert.ThrowsAny<Exception>(() => Schedule(windows));

    [Fact]
    public void Every_second_week_is_counted_from_the_first_Monday()
    {
        var fortnightly = Schedule(weeks: 2);
        // The week from 01-01 to 01-07 is on, the one from 01-08 is off, and 01-15 is on again.
        Assert.Equal([true, false, false, true], new[] { "01-07 23:59", "01-08", "01-14", "01-15" }.Select(day => fortnightly.IsActive(At(day))));
        Assert.Equal(At("01-19 22:00"), Schedule(Weekend, weeks: 2).GetNextStartTime(At("01-06")));
        // The window opens on Sunday 01-07 at 20:00, before the start date, and lasts until Monday
        // 04:00. What is left of it therefore begins on 01-08 at midnight.
        Assert.Equal(At("01-08"), Schedule(Window("Sunday", 20, 8), from: "2024-01-08", weeks: 2).GetNextStartTime(At("01-02")));
        // 01-02 is a Tuesday. Building such a schedule succeeds; the exception comes with the
        // first question.
        var tuesdays = Schedule(from: "2024-01-02", weeks: 2);
        Assert.Equal("Start date must be a Monday.", Assert.Throws<ArgumentException>(() => tuesdays.IsActive(At("01-03"))).Message);
    }

    [Fact]
    public void The_same_date_twice_means_always()
    {
        var always = Schedule(from: "2024-02-01", to: "2024-02-01");
        Assert.True(always.IsActive(At("01-01")));
        Assert.Equal((At("02-01"), At("02-01")), (always.StartTime(At("03-01")), always.EndTime(At("03-01"))));
        // Windows still apply without a date range: the one from Friday 03-01 22:00 ends on 03-03
        // at 02:00.
        Assert.Equal(At("03-03 02:00"), Schedule(Weekend, from: "2024-02-01", to: "2024-02-01").EndTime(At("03-02")));
    }

    [Fact]
    public void Without_windows_it_begins_once_and_switched_off_never()
    {
        var schedule = Schedule(from: "2024-02-01");
        Assert.Equal(At("02-01"), schedule.GetNextStartTime(At("01-01")));
        // The next start must lie after the moment asked about, so the start date itself no longer
        // counts.
        Assert.Null(schedule.GetNextStartTime(At("02-01")));
        schedule.SetEnabled(false);
        Assert.Null(schedule.GetNextStartTime(At("01-01")));
    }

    [Fact]
    public void Counted_days_begin_when_they_are_first_asked_for_and_are_stored()
    {
        var days = new DaysFeatureSchedule(true, At("01-01"), At("06-01"), 3);
        // This call fixes the start. It is rounded down to midnight of 02-10, and three days later
        // is 02-13.
        Assert.Equal(At("02-13"), days.EndTime(At("02-10 15:00")));
        // Asked in April, the copy still answers 02-10, because the start was written with it.
        Assert.Equal(At("02-10"), Json.Read<DaysFeatureSchedule>(Json.Write(days)).StartTime(At("04-01")));
    }

    /// <summary>
    /// A run from 10:00 lasts an hour and rests for 30 minutes, so the next may begin at 11:30:01.
    /// Once that has passed, or with no run so far, the answer is one second after now. With the
    /// limit reached or outside a window it is the next window, and after the end date nothing. A
    /// limit of 0 means no limit.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "01-06 10:30", "01-06 10:30:01")]
    [InlineData(0, 1, "01-06 10:30", "01-06 11:30:01")]
    [InlineData(2, 1, "01-06 12:00", "01-06 12:00:01")]
    [InlineData(1, 1, "01-06 10:30", "01-12 22:00")]
    [InlineData(0, 1, "01-09", "01-12 22:00")]
    [InlineData(0, 1, "06-02", null)]
    public void On_demand_it_can_begin_again_after_its_rest_or_in_the_next_period(int most, int count, string now, string? next)
    {
        var offer = new ActivatedFeatureSchedule(Schedule(Weekend), TimeSpan.FromHours(1)) { Id = "Offer", CooldownMinutes = 30, MaxActivations = most };
        offer.SetActivatedTime(name => name == "Offer" && count > 0 ? (At("01-06 10:00"), count) : (DateTime.UnixEpoch, 0));
        Assert.Equal(next == null ? null : At(next), offer.GetNextStartTime(At(now)));
        // Unlike a window, a run excludes its end: at 11:00 it is over.
        Assert.Equal((count > 0, false), (offer.IsActive(At("01-06 10:59:59")), offer.IsActive(At("01-06 11:00"))));
    }

    [Fact]
    public void A_list_of_features_names_their_kinds()
    {
        var offer = new ActivatedFeatureSchedule(Schedule(Weekend), TimeSpan.FromMinutes(90.5)) { Id = "Offer" };
        var text = Json.Write(new FeatureList { Features = [Schedule(), offer] });
        var read = Json.Read<FeatureList>(text);
        Assert.Equal(text, Json.Write(read));
        var again = Assert.IsType<ActivatedFeatureSchedule>(read.Features[1]);
        // The 90.5 minutes come back as 90, since the duration is kept in whole minutes.
        Assert.Equal((90, At("01-05 22:00")), (again.DurationMinutes, again.TimedFeature!.StartTime(At("01-06"))));
    }
}
