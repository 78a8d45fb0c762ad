namespace Wendlow;

/// An event whose result is offered only if the final standings make it worth collecting.
public abstract class JudgedGameEvent<TEvent, TRow> : PeriodicGameEvent<TEvent> where TEvent : GameEvent where TRow : GameEventPlayer
{
    PendingPeriod Pending => field ??= new(ClaimDataPrefsKey);

    public override void Deactivate(long timestamp)
    {
        if (GetGameEvent(timestamp)?.IsJoined() != true)
            return;
        Pending.Hold(timestamp);
        CheckPending();
    }

    public override bool IsCollectQueued()
    {
        CheckPending();
        return base.IsCollectQueued();
    }

    /// A period that is not worth it leaves an older result in the queue.
    public async Task FetchEventAndCheckIfClaimViable(GameEvent gameEvent, long timestamp)
    {
        if (await EventsManager.GetGroupPlayers<TRow>(gameEvent) is not { } standings)
            return;
        if (IsWorthCollecting(standings))
            base.Deactivate(timestamp);
        Pending.Release(timestamp);
    }

    protected abstract bool IsWorthCollecting(List<TRow> standings);

    void CheckPending()
    {
        if (MayTakePart)
            Pending.Check(GetGameEvent, FetchEventAndCheckIfClaimViable);
    }
}
