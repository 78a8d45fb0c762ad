using System.Globalization;

namespace Wendlow;

/// An event that needs a team, and whose result is offered only if the final standings make it worth collecting.
public abstract class TeamPlayedEvent<TEvent, TRow> : PeriodicGameEvent<TEvent> where TEvent : GameEvent where TRow : GameEventPlayer
{
    DateTime _nextCheck;

    public override bool IsActive => base.IsActive && IsUnlocked;

    protected override bool MayTakePart => WendlowManager.TeamsManager.InTeam;

    /// Holds the period that has ended until its standings have come, so that a failed fetch loses nothing.
    string PendingKey => ClaimDataPrefsKey + "Pending";

    long? Pending => long.TryParse(Preferences.Player.Text(PendingKey), CultureInfo.InvariantCulture, out var start) ? start : null;

    public long TotalEventScore(IEnumerable<GameEventPlayer> eventPlayers) => eventPlayers.Sum(player => player.Score);

    /// Her document says whether she has a team: its record may not have come yet.
    public override void Deactivate(long timestamp)
    {
        if (string.IsNullOrEmpty(WendlowManager.TeamsManager.TeamId) || GetGameEvent(timestamp)?.IsJoined() != true)
            return;
        Preferences.Player.Set(PendingKey, timestamp.ToString(CultureInfo.InvariantCulture));
        Preferences.Player.Save();
        _nextCheck = default;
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
        if (Pending == timestamp)
            Preferences.Player.Remove(PendingKey);
        if (IsWorthCollecting(standings))
            base.Deactivate(timestamp);
        Preferences.Player.Save();
    }

    protected abstract bool IsWorthCollecting(List<TRow> standings);

    void CheckPending()
    {
        if (Pending is not { } start || !MayTakePart || OlvixApi.AssumedBackendTime < _nextCheck || GetGameEvent(start) is not { } ended || !ended.IsJoined())
            return;
        _nextCheck = OlvixApi.AssumedBackendTime + Rest;
        FetchEventAndCheckIfClaimViable(ended, start).Forget();
    }
}
