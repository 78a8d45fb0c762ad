namespace Wendlow;

/// What a question is asked for.
public enum QuestionType
{
    CityQuestion,
    LandmarkQuestion,
    JobQuestion,
    VSQuestion,
    DailyQuestion,
    AttackQuestion,
    StarDestinationQuestion,
    WorldQuestion,
}
