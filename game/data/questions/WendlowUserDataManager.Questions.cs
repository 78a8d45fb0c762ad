/*
 * Picks the difficulty of coming questions and counts answers. The number of city questions
 * answered is the position in a repeating list of difficulties, so CountCityQuestion moves the
 * rotation on, while asking for the next difficulties does not. Right answers are counted apart
 * from this, as economy items found by counter name.
 */
namespace Wendlow;

/// How many questions the player has answered, and how hard the next ones are.
partial class WendlowUserDataManager
{
    const string WorldCorrects = "QuestionCorrectsWorld";

    public static IEnumerable<string> CorrectAnswerCounters =>
        [.. CityDifficulties.Append(WendlowCityQuestionDifficulty.Onboarding).Select(CorrectsOf), WorldCorrects];

    public static int GetCityQuestionsAnswered() => Data.CityQuestionsAnswered;

    public static void CountCityQuestion() => Change(it => it.CityQuestionsAnswered++);

    public static void CountRivalQuestion() => Change(it => it.RivalQuestionsAnswered++);

    /// <summary>
    /// The enum's number is part of the name, so renumbering a difficulty would point it at another
    /// counter.
    /// </summary>
    public static string CorrectsOf(WendlowCityQuestionDifficulty difficulty) => $"QuestionCorrects{(int)difficulty}";

    /// Only of the usual questions: never `Onboarding`.
    public static WendlowCityQuestionDifficulty GetNextQuestionDifficulty(CityConfig city) => GetNextQuestionDifficulties(city, 1, onboardingCategory: 0)[0];

    /// As long as a city's first questions are not through, they are all that comes.
    public static List<WendlowCityQuestionDifficulty> GetNextQuestionDifficulties(CityConfig city, int amount, long onboardingCategory)
    {
        var turns = onboardingCategory != 0 && !CompletedOnboardingQuestions(city.CityId) ? [WendlowCityQuestionDifficulty.Onboarding] : DifficultiesIn(city);
        // With three turns and 4 questions answered, an amount of 3 gives the turns 1, 2 and 0. An
        // amount of zero or less gives an empty list.
        return [.. Enumerable.Range(GetCityQuestionsAnswered(), Math.Max(0, amount)).Select(turn => turns[turn % turns.Count])];
    }

    public static void IncreaseCorrectQuestions(WendlowCityQuestionDifficulty difficulty) => CountCorrect(CorrectsOf(difficulty));

    public static void IncreaseWorldCorrectQuestions() => CountCorrect(WorldCorrects);

    static List<WendlowCityQuestionDifficulty> DifficultiesIn(CityConfig city)
    {
        var level = city.CityKnowledgeConfig.CurrentTierIndex(Economy.AmountOf(city.CityKnowledgeConfig)) + 1;
        return (Own.Value.Difficulties ?? throw NoEconomy()).GetQuestionDifficulties(level, city);
    }

    static void CountCorrect(string counter)
    {
        // A counter without an item type is only logged, and that answer goes uncounted.
        if (Own.Value.Economy?.GetFactory(counter) is { } type)
            Economy.AddItem(type.Create(1));
        else
            Log.Error($"Could not find economy item for currency: {counter}");
    }
}
