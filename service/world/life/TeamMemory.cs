namespace Wendlow.Server;

/// What the simulated members of a team remember. Only a team with a real member has one.
sealed class TeamMemory
{
    public const string Collection = "team_memories";

    /// The last lines, as they stand in the content.
    public List<string> Said { get; init; } = [];

    /// Who has ever come or asked to. Who was declined or kicked does not return.
    public List<string> Applicants { get; init; } = [];
}
