/*
 * Marks content whose points the transactor drops when she leaves her team.
 */
namespace LiveOps;

public interface ITeamEventContent : IGameEventContent<TeamGameEvent>;
