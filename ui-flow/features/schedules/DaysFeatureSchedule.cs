using Newtonsoft.Json;

namespace Vistrel;

/// Runs between two dates, but tells of a period of so many days that begins on the day on which it is first asked.
[JsonObject(MemberSerialization.OptIn)]
public class DaysFeatureSchedule : ITimedFeature, ICheckedSchedule
{
    [JsonProperty] string? _startDate = "";
    [JsonProperty] string? _endDate = "";

    public DaysFeatureSchedule()
    {
    }

    public DaysFeatureSchedule(bool enabled, DateTime startTime, DateTime endTime, int days)
    {
        Enabled = enabled;
        StartEndTime = new(startTime, endTime);
        Days = days;
    }

    public IReadOnlyList<ICondition?>? EnabledConditions { get; set; }

    [JsonProperty] public bool Enabled { get; set; }
    [JsonProperty] public StartEndTime StartEndTime { get; set; } = new();
    [JsonProperty] public int Days { get; set; }
    [JsonProperty("ContentId")] public string Id { get; set; } = "";

    public virtual string TypeName => Id;
    public bool IsEnabled => Enabled;

    public DateTime StartDate => StartEndTime.ParseDate(_startDate);
    public DateTime EndDate => StartEndTime.ParseDate(_endDate);

    public bool GetConditionsEvaluation() => EnabledConditions.AllHold();

    public virtual bool IsActive(DateTime time) => StartEndTime.IsActive(time);

    public virtual DateTime StartTime(DateTime referenceTime)
    {
        if (string.IsNullOrEmpty(_startDate))
            FixDates(referenceTime);
        return StartDate;
    }

    public virtual DateTime EndTime(DateTime referenceTime)
    {
        if (string.IsNullOrEmpty(_endDate))
            FixDates(referenceTime);
        return EndDate;
    }

    /// Nobody knows beforehand on which day it will first be asked.
    public DateTime? GetNextStartTime(DateTime currentTime) => null;

    void ICheckedSchedule.Check()
    {
        StartEndTime.Check(StartEndTime);
        foreach (var stored in new[] { _startDate, _endDate }.Where(date => !string.IsNullOrEmpty(date)))
            StartEndTime.ParseDate(stored);
    }

    void FixDates(DateTime start)
    {
        _startDate = start.ToSimpleDateString();
        _endDate = start.AddDays(Days).ToSimpleDateString();
    }
}
