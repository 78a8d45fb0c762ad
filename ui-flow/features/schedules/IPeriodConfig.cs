namespace Vistrel;

/// A time that comes, perhaps again and again, in UTC.
public interface IPeriodConfig
{
    bool IsActive(DateTime time);

    /// The start of the period in which the time lies. Outside of any it may be that of the next one or of the last.
    DateTime StartTime(DateTime referenceTime);
    DateTime EndTime(DateTime referenceTime);

    /// None when it does not come again.
    DateTime? GetNextStartTime(DateTime currentTime);
}
