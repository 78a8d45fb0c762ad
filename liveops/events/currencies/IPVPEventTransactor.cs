namespace LiveOps;

/// A transactor that takes its balances from standings.
public interface IPVPEventTransactor
{
    void FetchedEventStats(long eventId, List<GameEventPlayer> players);
}
