namespace Vistrel;

/// A feature that runs for a fixed time.
public interface ITimeSpanFeature : IFeature
{
    TimeSpan Duration { get; }
}
