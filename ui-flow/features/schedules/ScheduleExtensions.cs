namespace Vistrel;

static class ScheduleExtensions
{
    public static bool AllHold(this IEnumerable<ICondition?>? conditions) => conditions?.All(condition => condition?.Evaluate() ?? true) ?? true;

    /// The period that runs at this time. One that is always on names the same date twice; here it has no beginning and no end.
    public static (DateTime Start, DateTime End) PeriodAt(this IPeriodConfig period, DateTime time)
    {
        var start = period.StartTime(time);
        var end = period.EndTime(time);
        // A weekly period still runs in the second in which it ends, and one without length would pass as endless.
        return start == end && period.IsActive(end.AddSeconds(1)) ? (DateTime.MinValue, DateTime.MaxValue) : (start, end);
    }

    /// A bad schedule is logged, so that it can be left out and the others go on.
    public static bool IsSound(this IFeature feature)
    {
        try
        {
            (feature as ICheckedSchedule)?.Check();
            return true;
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            Log.Error($"The schedule of {feature.TypeName} is dropped: {e.Message}");
            return false;
        }
    }
}
