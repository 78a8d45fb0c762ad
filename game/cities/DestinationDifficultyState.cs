namespace Wendlow;

/// How hard a city's questions are said to be when the player chooses where to go. An easy city is recommended if it is among the first.
public enum DestinationDifficultyState
{
    Recommended,
    Easy,
    Hard,
    SuperHard,
}
