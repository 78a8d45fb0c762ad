using Newtonsoft.Json;

namespace Vistrel;

/// A feature that begins on demand within the periods of a calendar: it runs for its minutes, rests, and comes at most so often in a period.
[JsonObject(MemberSerialization.OptIn)]
public class ActivatedFeatureSchedule : IDateTimeActivatedFeature, ICheckedSchedule
{
    const int PeriodsAhead = 128;
    static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    Func<string, (DateTime Time, int Count)> _getActivatedInfo = _ => default;

    public ActivatedFeatureSchedule()
    {
    }

    public ActivatedFeatureSchedule(ITimedFeature timedFeature, TimeSpan duration)
    {
        TimedFeature = timedFeature;
        DurationMinutes = (int)duration.TotalMinutes;
    }

    public IReadOnlyList<ICondition?>? EnabledConditions { get; set; }

    [JsonProperty, JsonConverter(typeof(MultitypeConverter<ITimedFeature>))]
    public ITimedFeature? TimedFeature { get; set; }

    [JsonProperty] public int DurationMinutes { get; set; }
    [JsonProperty] public int CooldownMinutes { get; set; }
    [JsonProperty] public int MaxActivations { get; set; }
    [JsonProperty("ContentId")] public string Id { get; set; } = "";

    public string TypeName => Id;
    public bool IsEnabled => GetConditionsEvaluation() && TimedFeature is { IsEnabled: true };
    public TimeSpan Duration => TimeSpan.FromMinutes(DurationMinutes);
    public TimeSpan Cooldown => TimeSpan.FromMinutes(CooldownMinutes);

    DateTime LastActivation => _getActivatedInfo(Id).Time;

    public bool GetConditionsEvaluation() => EnabledConditions.AllHold();

    public void SetActivatedTime(Func<string, (DateTime Time, int Count)> activatedTimeFunc) => _getActivatedInfo = activatedTimeFunc;

    public virtual bool IsActive(DateTime time) => TimedFeature?.IsActive(time) == true && time < LastActivation + Duration;

    public DateTime StartTime(DateTime referenceTime) => LastActivation;

    /// A run does not outlast its period.
    public DateTime EndTime(DateTime referenceTime)
    {
        var end = LastActivation + Duration;
        return TimedFeature?.PeriodAt(referenceTime) is { } period && period.End < end ? period.End : end;
    }

    public DateTime? GetNextStartTime(DateTime currentTime)
    {
        if (TimedFeature is not { } calendar || !IsEnabled || !calendar.GetConditionsEvaluation())
            return null;
        var rested = LastActivation + Duration + Cooldown;
        var time = currentTime + Second;
        for (var i = 0; i < PeriodsAhead; i++)
        {
            if ((calendar.IsActive(time) ? time : calendar.GetNextStartTime(time)) is not { } open)
                return null;
            var period = calendar.PeriodAt(open);
            var next = open <= rested ? rested + Second : open;
            if (next < period.End && !IsUsedUp(period.Start))
            {
                if (calendar.IsActive(next))
                    return next;
                time = next + Second;
            }
            else if (period.End == DateTime.MaxValue)
                return null;
            else
                time = (period.End > open ? period.End : open) + Second;
        }
        return null;
    }

    void ICheckedSchedule.Check() => ((TimedFeature ?? throw new FormatException("It has no calendar.")) as ICheckedSchedule)?.Check();

    bool IsUsedUp(DateTime periodStart) => MaxActivations >= 1 && _getActivatedInfo.CountSince(Id, periodStart) >= MaxActivations;
}
