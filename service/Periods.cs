using System.Globalization;

namespace Wendlow.Server;

/// The numbers of weeks and months, as the game counts them. Compare them only for equality: the first days of January carry the new year with the
/// old week, so 202652 comes before 202601, and mostly once more at the end of December.
static class Periods
{
    public static int Week(DateTimeOffset time) => time.UtcDateTime.Year * 100
        + CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(time.UtcDateTime, CalendarWeekRule.FirstFullWeek, DayOfWeek.Monday);

    public static int Month(DateTimeOffset time) => time.UtcDateTime.Year * 100 + time.UtcDateTime.Month;
}
