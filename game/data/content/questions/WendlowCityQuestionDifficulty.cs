namespace Wendlow;

/// How hard a question is. Onboarding questions are for those who have just arrived, general ones belong to no city.
public enum WendlowCityQuestionDifficulty
{
    Easy,
    Medium,
    Hard,
    Onboarding,
    General,
}
