namespace Vistrel;

/// Whoever keeps statistics of the periods of timed events.
public interface IGameEventTrackingListener
{
    void LogGameEventStarted(IFeature? gameEvent, DateTime startedAt, DateTime endedAt);
    void LogGameEventEnded(IFeature? gameEvent, DateTime startedAt, DateTime endedAt);
}
