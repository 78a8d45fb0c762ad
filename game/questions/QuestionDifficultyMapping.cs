using static Wendlow.WendlowCityQuestionDifficulty;

namespace Wendlow;

/// Which difficulties take turns in a city. They rise with what the player knows about it.
public sealed class QuestionDifficultyMapping
{
    public IReadOnlyList<QuestionDifficultyMappingItem> Mappings { get; set; } =
        [new(0, [Easy, Easy, Medium]), new(1, [Easy, Medium, Medium]), new(2, [Easy, Medium, Hard]), new(3, [Medium, Medium, Hard])];

    /// Level 0 is that of a newcomer. Never empty.
    public List<WendlowCityQuestionDifficulty> GetQuestionDifficulties(int xpLevel, CityConfig? cityConfig) =>
        (cityConfig?.OverrideQuestionDifficultyMappings ?? Mappings).OrderByDescending(row => row.XPLevel).FirstOrDefault(row => row.XPLevel <= xpLevel)
            .CityQuestionDifficulties is { Length: > 0 } turns ? [.. turns] : [Easy, Medium, Hard];
}

/// The difficulties that take turns from this level on.
public readonly record struct QuestionDifficultyMappingItem(int XPLevel, WendlowCityQuestionDifficulty[]? CityQuestionDifficulties);
