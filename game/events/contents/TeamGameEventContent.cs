namespace Wendlow;

/// Her team stands in a group of teams.
public abstract class TeamGameEventContent : PeriodicGameEvent<TeamGameEvent>, ITeamEventContent
{
    public virtual int GroupSize { get; set; }

    protected override TeamGameEvent NewEvent(long id) => new() { Id = id, GroupSize = GroupSize };
}
