namespace Vistrel;

/// A feature that begins on demand: not by the clock, but as soon as the running game finds that it may. It runs for its time, and then rests.
public interface IDateTimeActivatedFeature : IPeriodConfig, ITimeSpanFeature
{
    /// The calendar in whose periods it may begin.
    ITimedFeature? TimedFeature { get; }

    TimeSpan Cooldown { get; }

    /// In one period of the calendar; 0 or less sets no limit.
    int MaxActivations { get; }

    /// The function knows, by a feature's name, when it began last and how often it had begun in that period.
    void SetActivatedTime(Func<string, (DateTime Time, int Count)> activatedTimeFunc);
}
