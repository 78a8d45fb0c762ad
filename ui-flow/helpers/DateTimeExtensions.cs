using System.Globalization;

namespace Vistrel;

/// Turns dates into the numbers and texts that are stored, compared and sent. Only `ToUTCUnixTimestamp` changes the time zone first.
public static class DateTimeExtensions
{
    /// Seconds since 1970 as the clock on the wall shows them: a local date gives local seconds.
    public static long ToUnixTimestamp(this DateTime dateTime) => (dateTime - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static long ToUTCUnixTimestamp(this DateTime dateTime) => dateTime.ToUniversalTime().ToUnixTimestamp();

    /// Year and week, such as 202501. Compare for equality only: the days before a year's first Monday have a number that mostly comes again in December.
    public static int GetWeekPeriodInt(this DateTime dateTime) =>
        dateTime.Year * 100
        + CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(dateTime, CalendarWeekRule.FirstFullWeek, DayOfWeek.Monday);

    public static int GetMonthPeriodInt(this DateTime dateTime) => dateTime.Year * 100 + dateTime.Month;

    /// The day as a number, such as 250105 for 5 January 2025.
    public static int GetDateInt(this DateTime dateTime) => dateTime.Year % 100 * 10000 + dateTime.Month * 100 + dateTime.Day;

    /// The day that such a number stands for. Impossible months and days become the nearest possible ones.
    public static DateTime FromDateInt(int dateInt)
    {
        var digits = dateInt.ToString(CultureInfo.InvariantCulture);
        if (digits.Length < 6)
            return DateTime.MinValue;

        int Pair(int at) => int.Parse(digits.AsSpan(at, 2), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

        var year = 2000 + Pair(0);
        var month = Math.Clamp(Pair(2), 1, 12);
        return new DateTime(year, month, Math.Clamp(Pair(4), 1, DateTime.DaysInMonth(year, month)));
    }

    public static int GetWeeksPassed(this DateTime startDate, DateTime currentDate) =>
        startDate <= currentDate
            ? (currentDate - startDate).Days / 7
            : throw new ArgumentException("Start date must be earlier than or equal to the current date.");

    /// Whether something that began on a Monday and comes every so many weeks is on in the current one.
    public static bool IsWeekValid(this DateTime startDate, DateTime currentDate, int intervalWeeks) =>
        startDate.DayOfWeek == DayOfWeek.Monday
            ? startDate.GetWeeksPassed(currentDate) % intervalWeeks == 0
            : throw new ArgumentException("Start date must be a Monday.");

    public static DateTime GetNextDay(this DateTime dateTime) => dateTime.Date.AddDays(1);

    public static TimeSpan GetRemainingTimeUntilEndOfDay(this DateTime dateTime) => dateTime.GetNextDay() - dateTime;

    public static string ToSimpleDateString(this DateTime value) => value.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public static string ToLongSimpleDateString(this DateTime value) => value.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);

    public static string ToDatabaseFormatString(this DateTime datetime) =>
        $"{datetime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} {datetime.Kind}";

    public static DateTime FirstDayOfMonth(this DateTime value) => new(value.Year, value.Month, 1);

    public static int DaysInMonth(this DateTime value) => DateTime.DaysInMonth(value.Year, value.Month);

    public static DateTime LastDayOfMonth(this DateTime value) => new(value.Year, value.Month, value.DaysInMonth());
}
