namespace Wendlow;

/// Questions. Those without which a round cannot go on are waited for: `Find` does so while the service is silent, `Ask` gives up.
public sealed partial class WendlowDataManager
{
    public Task<List<long>?> GetCategoryQuestionIds(WendlowLocales locale, long categoryId) =>
        Find<List<long>>("get_category_question_ids.php", In(locale), Field("category_id", categoryId));

    /// None when the question has been withdrawn.
    public Task<WendlowQuestion?> GetQuestion(WendlowLocales locale, long questionId) =>
        Find<WendlowQuestion>("get_question.php", In(locale), Field("question_id", questionId));

    public async Task<List<WendlowQuestion>?> GetQuestions(WendlowLocales locale, long categoryId, int questionAmount) =>
        (await DrawQuestions(locale, categoryId, questionAmount))?.Data;

    /// Fails when the service answers, but has no question.
    public async Task<WendlowQuestion?> GetWorldQuestion(long categoryId, WendlowLocales locale) =>
        await DrawQuestions(locale, categoryId, 1) is not { } reply ? null
            : reply.Data?.FirstOrDefault() ?? throw new ServiceException($"Category {categoryId} has no question.");

    /// Everybody is asked the same on a day.
    public Task<WendlowQuestion?> GetDailyQuestion(DateTime date) => Find<WendlowQuestion>("get_daily_question.php", Field("date", date.GetDateInt()), Locale);

    public Task<List<WendlowQuestion>?> GetJobQuestions(WendlowLocales locale, long jobId, int questionAmount) =>
        Find<List<WendlowQuestion>>("get_job_questions.php", In(locale), Field("job_id", jobId), Field("questions", questionAmount), Seed);

    /// Another one in place of a question that the player does not want.
    public Task<WendlowQuestion?> GetCityQuestion(WendlowLocales locale, int cityId) =>
        Ask<WendlowQuestion>("get_city_question.php", In(locale), Field("location_id", cityId), Seed);

    public Task<WendlowQuestion?> GetJobQuestion(WendlowLocales locale, long jobId) =>
        Ask<WendlowQuestion>("get_job_question.php", In(locale), Field("job_id", jobId), Seed);

    public Task<List<WendlowCityQuestionData>?> GetCityQuestionIds(WendlowLocales locale, int cityId) =>
        Ask<List<WendlowCityQuestionData>>("get_city_questions.php", In(locale), Field("location_id", cityId));

    public Task<List<WendlowCityQuestionData>?> GetJobQuestionIds(WendlowLocales locale, long jobId) =>
        Ask<List<WendlowCityQuestionData>>("get_job_question_ids.php", In(locale), Field("job_id", jobId));

    Task<ContentBackendResult<List<WendlowQuestion>>?> DrawQuestions(WendlowLocales locale, long categoryId, int amount) =>
        Post<List<WendlowQuestion>>("get_category_questions.php", insist: true, In(locale), Field("category_id", categoryId), Field("questions", amount), Seed);
}
