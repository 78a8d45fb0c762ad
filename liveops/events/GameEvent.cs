namespace LiveOps;

/// One period of an event in which the player stands in a group of players. It holds no state: two with the same id are the same event.
public class GameEvent
{
    /// Every game works out the same id for the same period, so it names the event at the service too.
    public long Id { get; init; }

    public int GroupSize { get; init; }
    public EventType Type { get; init; }

    /// Only those with the same `eventSubId` meet. If the group `customGroupId` is full or closed, she gets another. True also when she had joined already.
    public virtual Task<bool> Join(string? customGroupId = null, int eventSubId = 0) => EventsManager.JoinEvent(this, customGroupId, eventSubId);

    public virtual async Task<int> GetLocalPlayerScore()
    {
        if (await GetGameEventPlayers<GameEventPlayer>() is not { } standings)
            return 0;
        var id = await GetLocalPlayerId();
        return (int)(standings.Find(entry => entry.PlayerId == id)?.Score ?? 0);
    }

    /// The best has 1; 0 when she is not among them.
    public virtual async Task<int> GetLocalPlayerPlacement() => PlaceOf(OlvixApi.PlayerID, await GetGameEventPlayers<GameEventPlayer>());

    public virtual bool IsJoined() => EventsManager.IsEventJoined(this);

    public virtual bool IsClaimed() => EventsManager.IsEventClaimed(this);

    /// The group loses her too, unless the event is over.
    public virtual Task<bool> Leave() => EventsManager.LeaveEvent(this);

    /// Only this game forgets that she has joined.
    public virtual void LeaveGroup() => EventsManager.LeaveGroup(this);

    /// By so many points. False when the service refuses them; without its answer this fails. Either way they go along with the next ones.
    public virtual Task<bool> IncreaseScore(int score) => EventsManager.IncreaseScore(this, score, 0);

    /// Nobody else may join her group; those who are in it go on scoring.
    public virtual Task<bool> CloseGroup() => EventsManager.CloseGroup(this);

    /// `IsClaimed` tells how it went.
    public virtual Task ClaimEvent() => EventsManager.ClaimEvent(this);

    /// Writes to any event that she has joined; `GetAdditionalEventData` reads this one.
    public virtual Task<bool> SetAdditionalEventData<T>(long eventId, T additionalData) => EventsManager.SetAdditionalEventData(eventId, additionalData);

    public virtual Task<T?> GetAdditionalEventData<T>() => EventsManager.GetAdditionalEventData<T>(Id);

    /// Whose entry in the standings is her own.
    public virtual Task<string?> GetLocalPlayerId() => Task.FromResult<string?>(OlvixApi.PlayerID);

    /// The standings, the best first; none unless she has joined.
    public async Task<List<T>?> GetGameEventPlayers<T>() where T : GameEventPlayer => IsJoined() ? await EventsManager.GetGroupPlayers<T>(this) : null;

    private protected static int PlaceOf<T>(string? id, List<T>? standings) where T : GameEventPlayer =>
        id == null || standings == null ? 0 : standings.FindIndex(entry => entry.PlayerId == id) + 1;
}
