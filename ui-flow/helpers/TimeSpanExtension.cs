namespace Vistrel;

/// Remaining times as timers, badges and offers show them, and sums of spans.
public static partial class TimeSpanExtension
{
    /// Two units: "3d 4h", "5h 12m", "12m 5s", then "59s".
    public static string ToASimplerReadableString(
        this TimeSpan span, string daysShort = "d", string hoursShort = "h", string minutesShort = "m", string secondsShort = "s",
        string expiredText = "Expired!")
    {
        var (largest, next) = Units(span, daysShort, hoursShort, minutesShort, secondsShort, expiredText);
        return largest + next;
    }

    /// Without seconds: below an hour only the minutes, and the last minute already counts as expired.
    public static string ToASimplerNoSecondsReadableString(
        this TimeSpan span, string daysShort = "d", string hoursShort = "h", string minutesShort = "m", string expiredText = "Expired!")
    {
        if (span.TotalMinutes <= 1)
            return Terms.OrText(expiredText);
        var (largest, next) = Units(span, daysShort, hoursShort, minutesShort, "", expiredText);
        return span.TotalHours > 1 ? largest + next : largest;
    }

    /// The largest unit alone: "3d", "50h", "59m", "60s".
    public static string ToASimplerAndShortReadableString(
        this TimeSpan span, string daysShort = "d", string hoursShort = "h", string minutesShort = "m", string secondsShort = "s",
        string expiredText = "Expired!") =>
        Units(span, daysShort, hoursShort, minutesShort, secondsShort, expiredText).Largest;

    /// The name of the largest unit that the span fills.
    public static string GetMajorPeriodName(
        this TimeSpan span, string daysText = " day", string hoursText = " hour", string minutesText = " minute",
        string secondsText = " second") =>
        span.Days > 0 ? daysText : span.Hours > 0 ? hoursText : span.Minutes > 0 ? minutesText : secondsText;

    public static TimeSpan AddTicks(this TimeSpan span, long ticks) => span + TimeSpan.FromTicks(ticks);

    public static TimeSpan SubtractTicks(this TimeSpan span, long ticks) => span - TimeSpan.FromTicks(ticks);

    public static TimeSpan AddDays(this TimeSpan span, int days) => span + TimeSpan.FromDays(days);

    public static TimeSpan SubtractDays(this TimeSpan span, int days) => span - TimeSpan.FromDays(days);

    public static TimeSpan AddHours(this TimeSpan span, int hours) => span + TimeSpan.FromHours(hours);

    public static TimeSpan SubtractHours(this TimeSpan span, int hours) => span - TimeSpan.FromHours(hours);

    public static TimeSpan AddMinutes(this TimeSpan span, int minutes) => span + TimeSpan.FromMinutes(minutes);

    public static TimeSpan SubtractMinutes(this TimeSpan span, int minutes) => span - TimeSpan.FromMinutes(minutes);

    public static TimeSpan AddSeconds(this TimeSpan span, int seconds) => span + TimeSpan.FromSeconds(seconds);

    public static TimeSpan SubtractSeconds(this TimeSpan span, int seconds) => span - TimeSpan.FromSeconds(seconds);

    public static TimeSpan AddMilliseconds(this TimeSpan span, int milliseconds) => span + TimeSpan.FromMilliseconds(milliseconds);

    public static TimeSpan SubtractMilliseconds(this TimeSpan span, int milliseconds) => span - TimeSpan.FromMilliseconds(milliseconds);

    /// Up to three days are told in hours.
    static (string Largest, string Next) Units(TimeSpan span, string days, string hours, string minutes, string seconds, string expired) =>
        span.TotalHours > 72 ? ($"{span.Days}{Unit(days)}", $" {span.Hours}{Unit(hours)}")
        : span.TotalHours > 1 ? ($"{(int)span.TotalHours}{Unit(hours)}", $" {span.Minutes}{Unit(minutes)}")
        : span.TotalMinutes > 1 ? ($"{(int)span.TotalMinutes}{Unit(minutes)}", $" {span.Seconds}{Unit(seconds)}")
        : span.TotalSeconds >= 1 ? ($"{(int)span.TotalSeconds}{Unit(seconds)}", "")
        : (Terms.OrText(expired), "");

    /// A language may have letters of its own for "d", "h", "m" and "s".
    static string Unit(string letter) => Terms.Has($"Time/{letter}") ? Terms.Get($"Time/{letter}") : letter;
}
