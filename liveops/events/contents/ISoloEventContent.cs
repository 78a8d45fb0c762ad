/*
 * Marks content that the transactor need not bind anew when she joins a team.
 */
namespace LiveOps;

public interface ISoloEventContent : IGameEventContent<SoloGameEvent>;
