namespace Wendlow;

/// An event that is played anew in each period of its schedule. Its timestamps are those at which a period begins.
public abstract class ScheduledGameEvent<TEvent> : BaseGameEvent, IGameEventContent<TEvent>, IActivatedFeatureContent, IFeature, IUnlockableFeature
    where TEvent : GameEvent
{
    public BaseViewController? EventViewController { get; set; }

    public virtual bool IsActive { get; protected set; }
    public bool IsEnabled => Enabled;
    public string? UnlockItemType => UnlockRequirementItemConfig?.TypeName;

    /// While she may not, nothing is fetched, offered or claimed.
    protected virtual bool MayTakePart => true;

    public virtual TEvent? GetGameEvent(long timestamp) => NewEvent(ITimedFeatureExtensions.EventId(ContentId, timestamp));

    public virtual TEvent? GetGameEvent(IFeature? feature) =>
        feature is IPeriodConfig period ? GetGameEvent(period.StartTime(OlvixApi.AssumedBackendTime).ToUnixTimestamp()) : null;

    public virtual bool CanGiveCurrency(TEvent? gameEvent) => gameEvent?.IsJoined() == true;

    public override BaseViewController GetViewController() => EventViewController ?? base.GetViewController();

    public override bool Completed(FeatureContentTuple tuple) =>
        EconomyManager.Current != null && tuple.Feature is ITimedFeature timed && timed.EndTime(OlvixApi.AssumedBackendTime) < OlvixApi.AssumedBackendTime;

    public bool GetConditionsEvaluation() => true;

    public virtual void Activate(IFeature feature) { }

    public virtual void Deactivate(long timestamp) { }

    /// Fetches the standings, since they tell the economy how many points she has.
    public virtual void StartSession(IFeature feature)
    {
        IsActive = true;
        if (MayTakePart)
            FetchStandings(GetGameEvent(feature)).Forget();
    }

    public virtual void EndSession(IFeature feature) => IsActive = false;

    protected abstract TEvent NewEvent(long id);

    protected virtual Task FetchStandings(TEvent? gameEvent) => gameEvent?.Type == EventType.Team
        ? EventsManager.GetGroupPlayers<WendlowEventTeamUserData>(gameEvent)
        : EventsManager.GetGroupPlayers<WendlowEventUserData>(gameEvent);
}
