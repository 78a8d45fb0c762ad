namespace Wendlow;

/// Which question comes next. Each difficulty of a city has its own pile, which is gone through before a question returns.
public sealed partial class WendlowUserDataManager
{
    const int MostTries = 5;

    static readonly WendlowCityQuestionDifficulty[] CityDifficulties =
        [WendlowCityQuestionDifficulty.Easy, WendlowCityQuestionDifficulty.Medium, WendlowCityQuestionDifficulty.Hard];

    const string WorldCorrects = "QuestionCorrectsWorld";

    /// The item types that count right answers.
    public static IEnumerable<string> CorrectAnswerCounters =>
        [.. CityDifficulties.Append(WendlowCityQuestionDifficulty.Onboarding).Select(CorrectsOf), WorldCorrects];

    static string CorrectsOf(WendlowCityQuestionDifficulty difficulty) => $"QuestionCorrects{(int)difficulty}";

    public static int GetCityQuestionsAnswered() => Data.CityQuestionsAnswered;

    public static void CountCityQuestion() => Change(it => it.CityQuestionsAnswered++);

    public static WendlowCityQuestionDifficulty GetNextQuestionDifficulty(CityConfig city) => GetNextQuestionDifficulties(city, 1)[0];

    public static List<WendlowCityQuestionDifficulty> GetNextQuestionDifficulties(CityConfig city, int amount)
    {
        var known = Wallet.Economy.AmountOf(city.CityKnowledgeConfig);
        var turns = new QuestionDifficultyMapping().GetQuestionDifficulties(city.CityKnowledgeConfig.CurrentTierIndex(known) + 1, city);
        return [.. Enumerable.Range(GetCityQuestionsAnswered(), amount).Select(turn => turns[turn % turns.Count])];
    }

    /// Takes the next question from its pile. None when the city has no such questions.
    public static async Task<WendlowQuestion?> GetCityQuestion(WendlowCityQuestionDifficulty difficulty, CityConfig city)
    {
        var deck = new QuestionDeck(city.CityId, difficulty);
        for (var tries = 1; ; tries++)
        {
            await RefreshCityQuestions(city);
            if (deck.Ids is not [var id, ..])
                return null;
            var question = await Content.GetQuestion(WendlowDataManager.CurrentLocale, id);
            deck.Remove(id);
            if (question != null)
            {
                question.Difficulty = difficulty;
                return question;
            }
            Log.Error($"Failed to get question: {id}");
            if (tries == MostTries)
                ClearCityQuestions(city.CityId);
            else if (tries > MostTries)
                return null;
        }
    }

    /// A right answer ends the question, a wrong one brings it back soon.
    public static void AnsweredCityQuestion(long questionId, long cityId, bool correct, WendlowCityQuestionDifficulty difficulty)
    {
        if (correct)
        {
            IncreaseCorrectQuestions(difficulty);
            foreach (var each in CityDifficulties)
                new QuestionDeck(cityId, each).Remove(questionId);
        }
        else if (CityDifficulties.Contains(difficulty))
            new QuestionDeck(cityId, difficulty).PutBack(questionId);
        SetDirty();
    }

    /// For the player's score.
    public static void IncreaseCorrectQuestions(WendlowCityQuestionDifficulty difficulty)
    {
        var economy = Wallet.Economy;
        economy.AddItem(economy.GetFactory($"QuestionCorrects{(int)difficulty}")?.Create(1));
    }

    public static void ClearCityQuestions(long cityId)
    {
        foreach (var difficulty in CityDifficulties)
            new QuestionDeck(cityId, difficulty).Ids = [];
    }

    /// Empty piles are filled and shuffled.
    static async Task RefreshCityQuestions(CityConfig city)
    {
        var empty = CityDifficulties.Zip(city.DifficultyCategories, (difficulty, category) => (Deck: new QuestionDeck(city.CityId, difficulty), category))
            .Where(pair => pair.Deck.Ids.Count == 0).ToArray();
        var boxes = await Task.WhenAll(empty.Select(pair => Content.GetCategoryQuestionIds(WendlowDataManager.CurrentLocale, pair.category)));
        foreach (var ((deck, _), ids) in empty.Zip(boxes.Select(box => box ?? [])))
        {
            Game.Chance.Shuffle(ids);
            deck.Ids = ids;
        }
    }
}
