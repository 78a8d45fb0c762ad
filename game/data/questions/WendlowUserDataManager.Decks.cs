using static Wendlow.WendlowCityQuestionDifficulty;

namespace Wendlow;

/// Which question comes next. Each difficulty of a city has its own pile, which is gone through before a question answered right returns.
partial class WendlowUserDataManager
{
    public const string CityQuestionsPrefName = "CityQuestions";

    /// So many other questions are tried for one that does not come, before the piles count as out of date.
    const int MostTries = 5;

    static readonly WendlowCityQuestionDifficulty[] CityDifficulties = [Easy, Medium, Hard];

    /// The three piles, by the keys under which they are kept.
    public static Dictionary<string, List<long>> GetCityQuestions(long cityId) => DecksOf(cityId).ToDictionary(deck => deck.Key, deck => deck.Ids);

    public static void SetCityQuestions(Dictionary<string, List<long>> questions, long cityId)
    {
        foreach (var deck in DecksOf(cityId))
            deck.Ids = questions[deck.Key];
    }

    public static void ClearCityQuestions(long cityId)
    {
        foreach (var deck in DecksOf(cityId))
            deck.Ids = [];
    }

    /// A change of city clears nothing: who comes back goes on with the piles that she left.
    public static void ClearCityQuestions()
    {
    }

    /// Empty piles are filled and shuffled: all of them, or none if a request fails.
    public static async Task RefreshCityQuestions(CityConfig city)
    {
        var empty = DecksOf(city.CityId).Zip(city.DifficultyCategories, (deck, category) => (Deck: deck, Category: category))
            .Where(pair => pair.Deck.Ids.Count == 0).ToArray();
        var boxes = await Task.WhenAll(empty.Select(pair => QuestionIdsOf(pair.Category)));
        foreach (var ((deck, _), ids) in empty.Zip(boxes))
        {
            Game.Chance.Shuffle(ids);
            deck.Ids = ids;
        }
    }

    /// Takes the next question from its pile; none when the city has no such. For one that does not come others are tried, unless this is a `retry`.
    public static async Task<WendlowQuestion?> GetCityQuestion(
        WendlowCityQuestionDifficulty difficulty, CityConfig city, bool retry = false, bool removeIdOnFail = false)
    {
        await RefreshCityQuestions(city);
        var deck = new QuestionDeck(city.CityId, difficulty);
        if (!CityDifficulties.Contains(difficulty) || deck.Ids is not [var id, ..])
            return null;
        if ((await FetchQuestion(id) ?? await FetchQuestion(id)) is { } question)
        {
            question.Difficulty = difficulty;
            deck.Remove(id);
            return question;
        }
        if (!retry)
            return await ReplaceQuestion(id, difficulty, city);
        if (removeIdOnFail)
            RemoveCityQuestion(id, city.CityId);
        Log.Error($"Failed to get question: {id} after retrying.");
        return null;
    }

    /// A right answer ends the question, a wrong one brings it back soon.
    public static void AnsweredCityQuestion(long questionId, long cityId, bool correct, WendlowCityQuestionDifficulty difficulty)
    {
        if (correct)
        {
            IncreaseCorrectQuestions(difficulty);
            RemoveCityQuestion(questionId, cityId);
        }
        else
            ReAddCityQuestion(questionId, cityId, difficulty);
        SetDirty().Forget();
    }

    public static void RemoveCityQuestion(long questionId, long cityId)
    {
        foreach (var deck in DecksOf(cityId))
            deck.Remove(questionId);
    }

    public static void ReAddCityQuestion(long questionId, long cityId, WendlowCityQuestionDifficulty difficulty)
    {
        if (CityDifficulties.Contains(difficulty))
            new QuestionDeck(cityId, difficulty).PutBack(questionId);
    }

    /// For trying out what happens when questions have been withdrawn.
    public static void AddGarbageQuestionIds(int count, long cityId)
    {
        foreach (var deck in DecksOf(cityId))
            deck.Ids = [.. Enumerable.Range(0, Math.Max(0, count)).Select(_ => (long)Game.Chance.Int(10_000_000, 99_999_999)), .. deck.Ids];
    }

    static async Task<WendlowQuestion?> ReplaceQuestion(long failedId, WendlowCityQuestionDifficulty difficulty, CityConfig city)
    {
        Log.Error($"Failed to get question: {failedId}");
        await Game.Seconds(0.1f, Game.RunToken);
        for (var tries = 0; tries < MostTries; tries++)
        {
            // Each time, since a pile that was filled anew has it again.
            RemoveCityQuestion(failedId, city.CityId);
            if (await GetCityQuestion(difficulty, city, retry: true, removeIdOnFail: true) is { } question)
                return question;
        }
        Log.Error("Tried to clear questions too many times. Clearing cached ids!");
        ClearCityQuestions(city.CityId);
        return await GetCityQuestion(difficulty, city, retry: true);
    }

    static IEnumerable<QuestionDeck> DecksOf(long cityId) => CityDifficulties.Select(difficulty => new QuestionDeck(cityId, difficulty));

    static async Task<List<long>> QuestionIdsOf(long categoryId) =>
        await Content.GetCategoryQuestionIds(Locale, categoryId) ?? throw new ServiceException($"There is no list of the questions of category {categoryId}.");

    static Task<WendlowQuestion?> FetchQuestion(long questionId) => Content.GetQuestion(Locale, questionId);
}
