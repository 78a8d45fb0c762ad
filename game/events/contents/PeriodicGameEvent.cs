using System.Globalization;

namespace Wendlow;

/// An event that is played anew in each period, and whose result waits until the player has collected it.
/// Derive from one of the three kinds below.
public abstract class PeriodicGameEvent<TEvent> : BaseGameEvent, IGameEventContent<TEvent>, IActivatedFeatureContent, IExpireCollectableFeatureContent,
    IFeature, IUnlockableFeature, IQueuedResult where TEvent : GameEvent
{
    /// A result that could not be fetched is not offered again after every throw.
    protected static readonly TimeSpan Rest = TimeSpan.FromMinutes(5);

    DateTime _restsUntil;

    public BaseViewController? EventViewController { get; set; }
    public IViewController? CollectViewController { get; set; }

    public virtual bool IsActive { get; protected set; }
    public bool IsEnabled => Enabled;
    public string? UnlockItemType => UnlockRequirementItemConfig?.TypeName;
    public string ClaimDataPrefsKey => Kind + "EventToClaim";

    /// The word before "EventToClaim" in the key under which a result waits. It is stored, and never changes.
    protected abstract string Kind { get; }

    /// While she may not, nothing is fetched, offered or claimed.
    protected virtual bool MayTakePart => true;

    /// The start of the period whose result waits.
    protected long? Queued => long.TryParse(Preferences.Player.Text(ClaimDataPrefsKey), CultureInfo.InvariantCulture, out var start) ? start : null;

    TEvent? Unclaimed => MayTakePart && Queued is { } start && GetGameEvent(start) is { } ended && ended.IsJoined() && !ended.IsClaimed() ? ended : null;

    public virtual TEvent? GetGameEvent(long timestamp) => NewEvent(ITimedFeatureExtensions.EventId(ContentId, timestamp));

    public virtual TEvent? GetGameEvent(IFeature? feature) =>
        feature is IPeriodConfig period ? GetGameEvent(period.StartTime(OlvixApi.AssumedBackendTime).ToUnixTimestamp()) : null;

    public virtual bool CanGiveCurrency(TEvent? gameEvent) => gameEvent?.IsJoined() == true;

    public override BaseViewController GetViewController() => EventViewController ?? base.GetViewController();

    public override bool Completed(FeatureContentTuple tuple) =>
        EconomyManager.Current != null && tuple.Feature is ITimedFeature timed && timed.EndTime(OlvixApi.AssumedBackendTime) < OlvixApi.AssumedBackendTime;

    public bool GetConditionsEvaluation() => true;

    public virtual void Activate(IFeature feature) { }

    /// One result waits at a time: a newer one takes the place of one that was never collected.
    public virtual void Deactivate(long timestamp)
    {
        if (GetGameEvent(timestamp)?.IsJoined() != true)
            return;
        Preferences.Player.Set(ClaimDataPrefsKey, timestamp.ToString(CultureInfo.InvariantCulture));
        Preferences.Player.Save();
        _restsUntil = default;
    }

    /// The standings tell the economy how many points she has.
    public virtual void StartSession(IFeature feature)
    {
        IsActive = true;
        if (MayTakePart)
            FetchStandings(GetGameEvent(feature)).Forget();
    }

    public virtual void EndSession(IFeature feature) => IsActive = false;

    public virtual bool IsCollectQueued() => Queued > 0 && OlvixApi.AssumedBackendTime >= _restsUntil && Unclaimed != null;

    public IViewController GetCollectViewController() => CollectViewController ?? throw new InvalidOperationException($"{TypeName} has no result screen.");

    /// It is for the screen to call `Collect`, once it has standings to pay by. Otherwise the result comes again later.
    public virtual void InitCollect()
    {
        if (!MayTakePart || Queued is not { } start || GetGameEvent(start) is not { } ended)
            return;
        _restsUntil = OlvixApi.AssumedBackendTime + Rest;
        InitCollectViewController(ended);
    }

    public virtual void Collect()
    {
        Unclaimed?.ClaimEvent().Forget();
        if (!Preferences.Player.Has(ClaimDataPrefsKey))
            return;
        Preferences.Player.Remove(ClaimDataPrefsKey);
        Preferences.Player.Save();
    }

    public void CollectIfQueued(GameEvent shown)
    {
        if (Queued is { } start && GetGameEvent(start)?.Id == shown.Id)
            Collect();
    }

    protected abstract TEvent NewEvent(long id);

    protected virtual Task FetchStandings(TEvent? gameEvent) => gameEvent?.Type == EventType.Team
        ? EventsManager.GetGroupPlayers<WendlowEventTeamUserData>(gameEvent)
        : EventsManager.GetGroupPlayers<WendlowEventUserData>(gameEvent);

    /// Hands the result screen the event that has ended.
    protected virtual void InitCollectViewController(TEvent ended) => (CollectViewController as IPVPGameEventPopupController)?.Init(this, ended);
}
