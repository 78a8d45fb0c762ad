namespace Wendlow;

/// An event that needs a team, and whose result is offered only if the final standings make it worth collecting.
public abstract class TeamPlayedEvent<TEvent, TRow> : PeriodicGameEvent<TEvent> where TEvent : GameEvent where TRow : GameEventPlayer
{
    public override bool IsActive => base.IsActive && IsUnlocked;

    protected override bool MayTakePart => WendlowManager.TeamsManager.InTeam;

    PendingPeriod Pending => field ??= new(ClaimDataPrefsKey);

    public long TotalEventScore(IEnumerable<GameEventPlayer> eventPlayers) => eventPlayers.Sum(player => player.Score);

    /// Her document says whether she has a team: its record may not have come yet.
    public override void Deactivate(long timestamp)
    {
        if (string.IsNullOrEmpty(WendlowManager.TeamsManager.TeamId) || GetGameEvent(timestamp)?.IsJoined() != true)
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
        if (Pending.Due is not { } start || !MayTakePart || GetGameEvent(start) is not { } ended || !ended.IsJoined())
            return;
        Pending.Postpone();
        FetchEventAndCheckIfClaimViable(ended, start).Forget();
    }
}
