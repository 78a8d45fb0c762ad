using static Wendlow.WendlowCityQuestionDifficulty;

namespace Wendlow;

/// Which difficulties take turns in a city. They rise with what the player knows about it.
public static class QuestionDifficultyMapping
{
    static readonly WendlowCityQuestionDifficulty[][] Mappings = [[Easy, Easy, Medium], [Easy, Medium, Medium], [Easy, Medium, Hard], [Medium, Medium, Hard]];

    /// Level 0 is that of a newcomer.
    public static IReadOnlyList<WendlowCityQuestionDifficulty> GetQuestionDifficulties(int level) => Mappings[Math.Clamp(level, 0, Mappings.Length - 1)];
}
