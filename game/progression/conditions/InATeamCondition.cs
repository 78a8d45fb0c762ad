namespace Wendlow;

/// The player is a member of a team. Waiting to be let in does not count.
public sealed class InATeamCondition : ICondition
{
    public bool Evaluate() => WendlowManager.TeamsManager.InTeam;
}
