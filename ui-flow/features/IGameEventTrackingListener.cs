namespace Vistrel;

/// Whoever keeps statistics of the periods of timed events. When one starts, `endedAt` is the end to come.
public interface IGameEventTrackingListener
{
    void LogGameEventStarted(IFeature? gameEvent, DateTime startedAt, DateTime endedAt);
    void LogGameEventEnded(IFeature? gameEvent, DateTime startedAt, DateTime endedAt);
}
