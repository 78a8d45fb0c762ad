/*
 * Builds the dates and feature schedules of the tests from short strings; Schedule goes through
 * the JSON reader, so its callers exercise the parsing as well as the schedule.
 */
using System.Globalization;

namespace Tests.Features;

/// Short words for schedules and times. The year is 2024, which began on a Monday.
static class Calendar
{
    /// Such as "01-05 22:00".
    public static DateTime At(string time) => DateTime.Parse("2024-" + time, CultureInfo.InvariantCulture);

    /// <summary>
    /// The windows and weeks go in as raw JSON but the dates as quoted text, so even "soon" can be
    /// passed.
    /// </summary>
    public static TimedFeatureSchedule Schedule(
        string windows = "[]", string from = "2024-01-01", string to = "2024-06-01", int weeks = 0, string id = "Race") =>
        Json.Read<TimedFeatureSchedule>($$"""
            {"Enabled": true, "ContentId": "{{id}}", "StartEndTime": {"StartTime": "{{from}}", "EndTime": "{{to}}"},
             "EveryXWeeks": {{weeks}}, "ActivePeriods": {{windows}}}
            """);

    public static string Window(string weekday, int hour, int hours) =>
        $$"""{"StartWeekday": "{{weekday}}", "StartHour": {{hour}}, "HoursDuration": {{hours}}}""";
}
