using Newtonsoft.Json;

namespace Vistrel;

/// When a feature runs by the calendar, in UTC: between two dates, perhaps only in some hours of the week and in every so many weeks.
[JsonObject(MemberSerialization.OptIn)]
public class TimedFeatureSchedule : ITimedFeature, ICheckedSchedule
{
    const int MonthsAhead = 3;

    public TimedFeatureSchedule()
    {
    }

    public TimedFeatureSchedule(bool enabled, DateTime startTime, DateTime endTime, List<WeekdayPeriod>? activePeriods = null)
    {
        Enabled = enabled;
        StartEndTime = new(startTime, endTime);
        ActivePeriods = activePeriods ?? [];
    }

    public IReadOnlyList<ICondition?>? EnabledConditions { get; set; }

    [JsonProperty] public bool Enabled { get; set; }
    [JsonProperty] public StartEndTime StartEndTime { get; set; } = new();

    /// From 2 on, weeks are counted from the start date, which has to be a Monday.
    [JsonProperty] public int EveryXWeeks { get; set; }

    /// Without any it runs at all hours.
    [JsonProperty, JsonConverter(typeof(WeekdayPeriodSingleOrArrayConverter))]
    public List<WeekdayPeriod> ActivePeriods { get; set; } = [];

    [JsonProperty("ContentId")] public string Id { get; set; } = "";

    public virtual string TypeName => Id;
    public bool IsEnabled => GetConditionsEvaluation() && Enabled;

    DateTime Start => StartEndTime.InternalStartTime;
    DateTime End => StartEndTime.InternalEndTime;

    public bool GetConditionsEvaluation() => EnabledConditions.AllHold();

    public void SetEnabled(bool enabled) => Enabled = enabled;

    /// Asks the calendar alone, not whether the feature is switched on.
    public virtual bool IsActive(DateTime time) => StartEndTime.IsActive(time) && (ActivePeriods.Count == 0 || WindowAt(time) != null) && IsWeekValid(time);

    public virtual DateTime StartTime(DateTime referenceTime) =>
        OpenOrNextWindow(referenceTime) is { } window && (window.Start > Start || StartEndTime.IsEndless) ? window.Start : Start;

    public virtual DateTime EndTime(DateTime referenceTime) =>
        OpenOrNextWindow(referenceTime) is { } window && (window.End < End || StartEndTime.IsEndless) ? window.End : End;

    public DateTime? GetNextStartTime(DateTime currentTime) =>
        !Enabled ? null
        : ActivePeriods.Count > 0 ? NextOpening(currentTime)
        : Start > currentTime ? Start
        : null;

    void ICheckedSchedule.Check()
    {
        StartEndTime.Check(StartEndTime);
        // Fails if weeks are counted from another day than Monday.
        IsWeekValid(Start);
    }

    bool IsWeekValid(DateTime time) => EveryXWeeks < 2 || (time >= Start && Start.IsWeekValid(time, EveryXWeeks));

    /// The home screen asks many times a second, so this makes no objects.
    WeekdayPeriod? WindowAt(DateTime time)
    {
        foreach (var window in ActivePeriods)
            if (window.IsActive(time))
                return window;
        return null;
    }

    (DateTime Start, DateTime End)? OpenOrNextWindow(DateTime time)
    {
        if (ActivePeriods.Count == 0)
            return null;
        var inside = WindowAt(time) != null ? time : NextOpening(time);
        return inside is { } at && WindowAt(at) is { } window ? (window.StartTime(at), window.EndTime(at)) : null;
    }

    DateTime? NextOpening(DateTime time)
    {
        if (time < Start && !StartEndTime.IsEndless)
        {
            // A window that is open already on the first day begins with that day.
            if (IsActive(Start))
                return Start;
            time = Start;
        }
        var limit = time.AddMonths(MonthsAhead);
        while (ActivePeriods.Min(window => window.GetNextStartTime(time)) is { } next && next <= limit && StartEndTime.IsActive(next))
        {
            if (IsWeekValid(next))
                return next;
            time = next;
        }
        return null;
    }
}
