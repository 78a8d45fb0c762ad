namespace Wendlow;

/// An event whose result waits until the player has collected it. Derive from one of its kinds.
public abstract class PeriodicGameEvent<TEvent> : ScheduledGameEvent<TEvent>, IExpireCollectableFeatureContent, IQueuedResult where TEvent : GameEvent
{
    DateTime _restsUntil;

    public IViewController? CollectViewController { get; set; }

    /// Under it a result waits in her document, so it never changes.
    public abstract string ClaimDataPrefsKey { get; }

    StoredTimestamp Queue => new(ClaimDataPrefsKey);

    /// The start of the period whose result waits.
    long? Queued => Queue.Value;

    TEvent? Unclaimed => MayTakePart && Queued is { } start && GetGameEvent(start) is { } ended && ended.IsJoined() && !ended.IsClaimed() ? ended : null;

    /// One result waits at a time: a newer one takes the place of one that was never collected.
    public override void Deactivate(long timestamp)
    {
        if (GetGameEvent(timestamp)?.IsJoined() != true)
            return;
        Queue.Set(timestamp);
        _restsUntil = default;
    }

    public virtual bool IsCollectQueued() => Queued > 0 && OlvixApi.AssumedBackendTime >= _restsUntil && Unclaimed != null;

    public IViewController GetCollectViewController() => CollectViewController ?? throw new InvalidOperationException($"{TypeName} has no result screen.");

    /// Only makes the result screen ready. That calls `Collect` once it has standings to pay by; otherwise the result comes again later.
    public virtual void InitCollect()
    {
        if (!MayTakePart || Queued is not { } start || GetGameEvent(start) is not { } ended)
            return;
        _restsUntil = OlvixApi.AssumedBackendTime + PendingPeriod.Rest;
        InitCollectViewController(ended);
    }

    public void Collect()
    {
        Unclaimed?.ClaimEvent().Forget();
        Queue.Clear();
    }

    public void CollectIfQueued(GameEvent shown)
    {
        if (Queued is { } start && GetGameEvent(start)?.Id == shown.Id)
            Collect();
    }

    protected virtual void InitCollectViewController(TEvent ended) => (CollectViewController as IPVPGameEventPopupController)?.Init(this, ended);
}
