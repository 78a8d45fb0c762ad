using System.Globalization;

namespace Wendlow.Server;

/// The numbers of weeks and months, as the game counts them. Compare them only for equality: around New Year a later week can have a lower number.
static class Periods
{
    public static int Week(DateTimeOffset time) => time.UtcDateTime.Year * 100
        + CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(time.UtcDateTime, CalendarWeekRule.FirstFullWeek, DayOfWeek.Monday);

    public static int Month(DateTimeOffset time) => time.UtcDateTime.Year * 100 + time.UtcDateTime.Month;
}
