/*
 * Keeps a span of dates as the text that JSON carries, and parses each date only when it is first
 * read, so a malformed one fails at that read and not while loading. Setting a date replaces both
 * the text and the parsed value. TimedFeatureSchedule takes from it the outer limits of its weekly
 * windows.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Vistrel;

/// From one midnight up to another. The same date twice means always.
[JsonObject(MemberSerialization.OptIn)]
public sealed class StartEndTime : IPeriodConfig
{
    [JsonProperty("StartTime")] string? _startTime;
    [JsonProperty("EndTime")] string? _endTime;
    DateTime? _startTimeParsed;
    DateTime? _endTimeParsed;

    public StartEndTime()
    {
    }

    public StartEndTime(DateTime startTime, DateTime endTime)
    {
        InternalStartTime = startTime;
        InternalEndTime = endTime;
    }

    public DateTime InternalStartTime
    {
        get => _startTimeParsed ??= ParseDate(_startTime);
        set
        {
            _startTimeParsed = value;
            _startTime = value.ToSimpleDateString();
        }
    }

    public DateTime InternalEndTime
    {
        get => _endTimeParsed ??= ParseDate(_endTime);
        set
        {
            _endTimeParsed = value;
            _endTime = value.ToSimpleDateString();
        }
    }

    internal bool IsEndless => InternalStartTime == InternalEndTime;

    /// <summary>
    /// The end is exclusive: from 1 May to 3 May it runs on the 1st and the 2nd, and stops at the
    /// midnight that begins the 3rd.
    /// </summary>
    public bool IsActive(DateTime time) => IsEndless || (InternalStartTime <= time && time < InternalEndTime);

    public DateTime StartTime(DateTime referenceTime) => InternalStartTime;

    public DateTime EndTime(DateTime referenceTime) => InternalEndTime;

    /// None even before the start: the schedule tells that, since it knows whether it is switched on.
    public DateTime? GetNextStartTime(DateTime currentTime) => null;

    /// <summary>
    /// Reading IsEndless parses both dates, so missing or malformed text fails here with the
    /// FormatException that IsSound catches.
    /// </summary>
    internal static void Check(StartEndTime? dates) => _ = dates?.IsEndless ?? throw new FormatException("It has no dates.");

    internal static DateTime ParseDate(string? text) =>
        DateTime.SpecifyKind(DateTime.ParseExact(text ?? "", "yyyy-MM-dd", CultureInfo.InvariantCulture), DateTimeKind.Utc);
}
