namespace LiveOps;

/// Keeps which events the player has joined, and speaks of them with the service. A request that fails, fails its caller; only points are tried again.
public static partial class EventsManager
{
    /// Most events are never left, and would fill the document. A result that she has not seen waits as long as the service keeps its standings.
    static readonly TimeSpan KeptFor = TimeSpan.FromDays(60), KeptForHer = TimeSpan.FromDays(365);

    static readonly PerRun<State> Own = new(() => new());

    /// Hears of standings that arrive, in the order in which they came, unless she has scored since they were asked for.
    public static event Action<long, List<GameEventPlayer>> OnGetGroupPlayers
    {
        add => Own.Value.GotGroupPlayers += value;
        remove => Own.Value.GotGroupPlayers -= value;
    }

    /// True after a join, false after `LeaveGroup`.
    public static event Action<long, bool> OnEventJoinStatusChanged
    {
        add => Own.Value.JoinStatusChanged += value;
        remove => Own.Value.JoinStatusChanged -= value;
    }

    /// None before `Init`.
    public static EventsUserData? EventsUserData => Own.Value.Events;

    public static ITeamInfoBridge? TeamInfoBridge => Own.Value.Links?.TeamInfoBridge;

    public static Func<GameEventPlayer> GetEventsUserPlayerDataDelegate => Links.PlayerRow;

    internal static ITeamInfoBridge Team => Links.TeamInfoBridge;

    static GameLinks Links => Own.Value.Links ?? throw new InvalidOperationException("Nobody has connected the events with the game yet.");

    /// The delegates give fresh rows of the player and of her team, and read and write her document. Earlier listeners are dropped.
    public static Task Init(Func<GameEventPlayer> getEventsUserPlayerDataDelegate, Func<GameEventTeam?> getEventsUserTeamDataDelegate,
        Func<EventsUserData?> getUserStoredEventsDelegate, Action<EventsUserData> setUserStoredEventsDelegate, ITeamInfoBridge teamInfoBridge)
    {
        var own = Own.Value;
        own.GotGroupPlayers = null;
        own.JoinStatusChanged = null;
        own.Links = new(getEventsUserPlayerDataDelegate, getEventsUserTeamDataDelegate, setUserStoredEventsDelegate, teamInfoBridge);
        own.Events = getUserStoredEventsDelegate() ?? new();
        foreach (var entry in own.Events.Where(IsLongPast))
            own.Events.RemoveEventData(entry.EventId);
        return Task.CompletedTask;

        static bool IsLongPast(EventUserData entry) => entry.JoinedTimestamp > 0
            && entry.JoinedTimestamp < (OlvixApi.AssumedBackendTime - (entry.IsClaimed ? KeptFor : KeptForHer)).ToUnixTimestamp();
    }

    public static bool IsEventJoined(GameEvent e) => EntryOf(e.Id)?.IsJoined == true;

    public static bool IsEventClaimed(GameEvent e) => EntryOf(e.Id)?.IsClaimed == true;

    public static string? GetEventGroupId(GameEvent e) => EntryOf(e.Id)?.GroupId;

    public static Task<EventUserData?> GetEventUserData(GameEvent e)
    {
        var entry = EntryOf(e.Id);
        if (entry == null)
            Log.Error(NotIn(e.GetType().FullName));
        return Task.FromResult(entry);
    }

    /// Forgets the event, whether she has joined it or not, and tells nobody.
    public static bool RemoveEventUserData(GameEvent e)
    {
        if (EntryOf(e.Id) != null)
            Forget(e.Id);
        return true;
    }

    public static void LeaveGroup(GameEvent e) => LeaveGroup(e.Id);

    /// The service is not told: its group keeps her entry.
    public static void LeaveGroup(long eventId)
    {
        if (Joined(eventId) == null)
            return;
        Forget(eventId);
        Guard.CallAll(Own.Value.JoinStatusChanged, eventId, false);
    }

    /// Kept with the entry, so only while she is in the event.
    public static Task<bool> SetAdditionalEventData<T>(long eventId, T additionalData)
    {
        if (Joined(eventId) is { } entry)
        {
            entry.SetExtraInfo(additionalData);
            WriteBack();
        }
        return Task.FromResult(true);
    }

    public static Task<T?> GetAdditionalEventData<T>(long eventId) => Task.FromResult(Joined(eventId) is { } entry ? entry.GetExtraInfo<T>() : default);

    public static void ResetTeamEventUserDatas()
    {
        EventsUserData?.TeamEventsUserData = null;
        Log.Info("teamEventUserData set to NULL");
    }

    static EventUserData? EntryOf(long eventId) => EventsUserData?.GetEventData(eventId);

    /// The entry of an event in which she is; otherwise a warning.
    static EventUserData? Joined(long eventId)
    {
        if (EntryOf(eventId) is { IsJoined: true } entry)
            return entry;
        Log.Warning(NotIn(eventId));
        return null;
    }

    static string NotIn(object? what) => FormattableString.Invariant($"You're not in the event {what}");

    static void Forget(long eventId)
    {
        EventsUserData!.RemoveEventData(eventId);
        Own.Value.GroupPlayers.Remove(eventId);
        WriteBack();
    }

    static void WriteBack() => Links.Store(EventsUserData!);

    sealed record GameLinks(Func<GameEventPlayer> PlayerRow, Func<GameEventTeam?> TeamRow, Action<EventsUserData> Store, ITeamInfoBridge TeamInfoBridge);

    sealed class State
    {
        public GameLinks? Links { get; set; }
        public EventsUserData? Events { get; set; }
        public Dictionary<long, List<GameEventPlayer>> GroupPlayers { get; } = [];
        public Action<long, List<GameEventPlayer>>? GotGroupPlayers { get; set; }
        public Action<long, bool>? JoinStatusChanged { get; set; }
    }
}
