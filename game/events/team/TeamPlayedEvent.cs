namespace Wendlow;

/// An event that needs a team.
public abstract class TeamPlayedEvent<TEvent, TRow> : JudgedGameEvent<TEvent, TRow> where TEvent : GameEvent where TRow : GameEventPlayer
{
    public override bool IsActive => base.IsActive && IsUnlocked;

    protected override bool MayTakePart => WendlowManager.TeamsManager.InTeam;

    public long TotalEventScore(IEnumerable<GameEventPlayer> eventPlayers) => eventPlayers.Sum(player => player.Score);

    /// Her document says whether she has a team: its record may not have come yet.
    public override void Deactivate(long timestamp)
    {
        if (!string.IsNullOrEmpty(WendlowManager.TeamsManager.TeamId))
            base.Deactivate(timestamp);
    }
}
