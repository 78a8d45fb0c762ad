namespace Wendlow;

/// How hard a city's questions are said to be when the player chooses where to go.
public enum DestinationDifficultyState
{
    Recommended,
    Easy,
    Hard,
    SuperHard,
}
