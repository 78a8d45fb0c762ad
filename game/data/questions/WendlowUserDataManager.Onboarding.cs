namespace Wendlow;

/// The easy questions with which a city may begin. They come in their order, and each stays until it is answered right.
partial class WendlowUserDataManager
{
    public static List<long> GetOnboardingQuestions(long cityId) => OnboardingDeck(cityId).Ids;

    public static void SetOnboardingQuestions(List<long> questionIds, long cityId) => OnboardingDeck(cityId).Ids = questionIds;

    public static async Task LoadOnboardingQuestions(CityConfig city)
    {
        if (GetOnboardingQuestions(city.CityId).Count == 0)
            SetOnboardingQuestions(await Content.GetCategoryQuestionIds(Locale, city.OnboardingCategory) ?? [], city.CityId);
    }

    public static async Task<WendlowQuestion?> GetOnboardingQuestion(CityConfig city)
    {
        await LoadOnboardingQuestions(city);
        var deck = OnboardingDeck(city.CityId);
        if (deck.Ids is not [var id, ..])
            return null;
        var question = await FetchQuestion(id);
        question?.Difficulty = WendlowCityQuestionDifficulty.Onboarding;
        deck.Remove(id);
        deck.PutBack(id);
        return question;
    }

    /// Called after a right answer, which is always given in the city where she is.
    public static void RemoveOnboardingQuestion(long questionId, long cityId)
    {
        IncreaseCorrectQuestions(WendlowCityQuestionDifficulty.Onboarding);
        OnboardingDeck(cityId).Remove(questionId);
        if (GetOnboardingQuestions(cityId).Count == 0)
            CompletedOnboardingQuestions(GetCurrentCityId(), true);
    }

    /// Whether the player is through with the city's first questions. A `state` that is given is stored first.
    public static bool CompletedOnboardingQuestions(int cityId, bool? state = null)
    {
        Data.CityCompletedOnboardingQuestions.TryAdd(cityId, false);
        if (state is { } completed)
            Change(it => it.CityCompletedOnboardingQuestions[cityId] = completed);
        return Data.CityCompletedOnboardingQuestions[cityId];
    }

    static QuestionDeck OnboardingDeck(long cityId) => new(cityId, WendlowCityQuestionDifficulty.Onboarding);
}
