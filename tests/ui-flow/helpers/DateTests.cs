/*
 * Pins down the date helpers: period numbers, day numbers read back, Unix seconds, calendar
 * limits, rhythms of weeks, and texts for dates and remaining times. Nearly all cases go through
 * On, which parses without regard to the machine's language. The expected values are written out,
 * so a change in rounding or limits shows up as a failed case.
 */
using System.Globalization;

namespace Tests.UiFlow;

public sealed class DateTests
{
    /// <summary>
    /// Week 1 begins on the first Monday of the year. Earlier days get the number of the old year's
    /// last week but the new year's digits: 2025-01-05 gives 202553 and the next day 202501. The
    /// numbers therefore do not rise steadily with the date.
    /// </summary>
    [Theory]
    [InlineData("2023-12-25", 202352)]
    [InlineData("2023-12-31", 202352)]
    [InlineData("2024-01-01", 202401)]
    [InlineData("2024-12-29", 202452)]
    [InlineData("2024-12-31", 202453)]
    [InlineData("2025-01-01", 202553)]
    [InlineData("2025-01-05", 202553)]
    [InlineData("2025-01-06", 202501)]
    [InlineData("2025-12-31", 202552)]
    [InlineData("2026-01-04", 202652)]
    [InlineData("2026-01-05", 202601)]
    [InlineData("2026-12-31", 202652)]
    [InlineData("2027-01-03", 202752)]
    [InlineData("2027-01-04", 202701)]
    [InlineData("2029-12-31", 202953)]
    [InlineData("2030-01-06", 203053)]
    [InlineData("2030-01-07", 203001)]
    public void Weeks_are_numbered_alike_on_every_machine(string date, int week) => Assert.Equal(week, On(date).GetWeekPeriodInt());

    /// <summary>
    /// A day is two digits each of year, month and day read as one number, so the leading zero of
    /// 2009 is lost and 90307 has five digits.
    /// </summary>
    [Theory]
    [InlineData("2025-01-31", 202501, 250131)]
    [InlineData("2025-12-01", 202512, 251201)]
    [InlineData("2009-03-07", 200903, 90307)]
    public void Months_and_days_are_numbers_too(string date, int month, int day)
    {
        Assert.Equal(month, On(date).GetMonthPeriodInt());
        Assert.Equal(day, On(date).GetDateInt());
    }

    /// <summary>
    /// Only the first six digits count, and month and day are pulled into their range: 251340 has
    /// month 13 and day 40 and becomes 31 December, while 250230 ends on 28 February.
    /// </summary>
    [Theory]
    [InlineData(250105, "2025-01-05")]
    [InlineData(2501051, "2025-01-05")]
    [InlineData(251340, "2025-12-31")]
    [InlineData(250230, "2025-02-28")]
    [InlineData(250000, "2025-01-01")]
    [InlineData(-12345, "1999-12-31")]
    // A day before 2010 is written with five digits, and fewer than six are not read.
    [InlineData(90307, "0001-01-01")]
    public void Any_number_reads_as_a_day(int number, string date) => Assert.Equal(On(date), DateTimeExtensions.FromDateInt(number));

    [Theory]
    [InlineData(DateTimeKind.Utc)]
    [InlineData(DateTimeKind.Local)]
    [InlineData(DateTimeKind.Unspecified)]
    public void Seconds_follow_the_clock_on_the_wall_unless_asked_for_true_ones(DateTimeKind kind)
    {
        var newYear = new DateTime(2025, 1, 1, 0, 0, 0, kind);
        // 1735689600 is midnight of 1 January 2025 in UTC. ToUnixTimestamp gives it for each kind,
        // so it takes the clock reading as it stands; the UTC variant on the next line converts
        // from local time first.
        Assert.Equal(1735689600, newYear.ToUnixTimestamp());
        Assert.Equal(new DateTimeOffset(newYear).ToUnixTimeSeconds(), newYear.ToUTCUnixTimestamp());
        // Comparing two DateTime values ignores their Kind, which is why it is checked separately.
        Assert.Equal((newYear, DateTimeKind.Utc), (1735689600L.ToUtcDateTime(), 1735689600L.ToUtcDateTime().Kind));
        Assert.Equal((newYear, DateTimeKind.Local), (1735689600L.ToLocalDateTime(), 1735689600L.ToLocalDateTime().Kind));
    }

    [Fact]
    public void Days_and_months_end_where_the_calendar_says()
    {
        // This is 23:59:59 on 5 January, one second before the next day.
        var lastSecond = On("2025-01-05").AddDays(1).AddSeconds(-1);
        Assert.Equal(On("2025-01-06"), lastSecond.GetNextDay());
        Assert.Equal(TimeSpan.FromSeconds(1), lastSecond.GetRemainingTimeUntilEndOfDay());
        Assert.Equal(On("2024-02-29"), On("2024-02-11").AddHours(7).LastDayOfMonth());
        Assert.Equal(On("2024-02-01"), On("2024-02-11").AddHours(7).FirstDayOfMonth());
    }

    [Fact]
    public void A_rhythm_of_weeks_begins_on_a_monday()
    {
        var monday = On("2025-01-06");
        // Fourteen days less an hour hold only one full week; parts of a week are dropped.
        Assert.Equal(1, monday.GetWeeksPassed(monday.AddDays(14).AddHours(-1)));
        // With a rhythm of 2, the second week after the start is valid and the first is not. A
        // start that is no Monday, or a time before the start, throws.
        Assert.True(monday.IsWeekValid(monday.AddDays(14), 2));
        Assert.False(monday.IsWeekValid(monday.AddDays(7), 2));
        Assert.Throws<ArgumentException>(() => monday.AddDays(1).IsWeekValid(monday.AddDays(14), 2));
        Assert.Throws<ArgumentException>(() => monday.GetWeeksPassed(monday.AddTicks(-1)));
    }

    [Fact]
    public void Dates_are_written_alike_in_every_language()
    {
        var language = CultureInfo.CurrentCulture;
        // This culture does not use the Gregorian calendar by default, so a format that followed
        // it would show another year. The old culture is put back in the finally block even if an
        // assert fails.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA");
        try
        {
            var date = new DateTime(2025, 1, 5, 13, 45, 0, DateTimeKind.Utc);
            Assert.Equal("2025-01-05", date.ToSimpleDateString());
            Assert.Equal("2025-01-05 13:45", date.ToLongSimpleDateString());
            Assert.Equal("2025-01-05 13:45:00 Utc", date.ToDatabaseFormatString());
            Assert.Equal(250105, date.GetDateInt());
        }
        finally
        {
            CultureInfo.CurrentCulture = language;
        }
    }

    /// <summary>
    /// A larger unit begins only above its limit: exactly 72 hours stay hours, one tick more gives
    /// days, and exactly 60 minutes or 60 seconds stay as they are. Fractions are cut, so 59.9
    /// seconds read 59 and half a second has already expired. Without seconds, a minute or less
    /// counts as expired.
    /// </summary>
    [Theory]
    [InlineData("3.00:00:00.0000001", "3d 0h", "3d 0h", "3d")]
    [InlineData("3.04:59:00", "3d 4h", "3d 4h", "3d")]
    [InlineData("3.00:00:00", "72h 0m", "72h 0m", "72h")]
    [InlineData("01:05:00", "1h 5m", "1h 5m", "1h")]
    [InlineData("01:00:00", "60m 0s", "60m", "60m")]
    [InlineData("00:12:05", "12m 5s", "12m", "12m")]
    [InlineData("00:01:00", "60s", "Over", "60s")]
    [InlineData("00:00:59.9", "59s", "Over", "59s")]
    [InlineData("00:00:00.5", "Over", "Over", "Over")]
    [InlineData("-5.00:00:00", "Over", "Over", "Over")]
    public void Remaining_times_are_short(string span, string full, string withoutSeconds, string one)
    {
        using var loop = new GameLoop();
        var left = TimeSpan.Parse(span, CultureInfo.InvariantCulture);
        Assert.Equal(full, left.ToASimplerReadableString(expiredText: "Over"));
        Assert.Equal(withoutSeconds, left.ToASimplerNoSecondsReadableString(expiredText: "Over"));
        Assert.Equal(one, left.ToASimplerAndShortReadableString(expiredText: "Over"));
    }

    static DateTime On(string date) => DateTime.Parse(date, CultureInfo.InvariantCulture);
}
