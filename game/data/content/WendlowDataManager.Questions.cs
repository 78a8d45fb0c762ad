namespace Wendlow;

/// Questions, and the texts of those who ask them.
public sealed partial class WendlowDataManager
{
    public Task<List<long>> GetCategoryQuestionIds(long categoryId) =>
        Require<List<long>>("get_category_question_ids.php", ("category_id", Number(categoryId)));

    /// None when the question has been withdrawn.
    public Task<WendlowQuestion?> GetQuestion(long questionId) => Find<WendlowQuestion>("get_question.php", ("question_id", Number(questionId)));

    public Task<List<WendlowQuestion>> GetQuestions(long categoryId, int questionAmount) =>
        Require<List<WendlowQuestion>>("get_category_questions.php", ("category_id", Number(categoryId)), ("questions", Number(questionAmount)), Seed);

    public async Task<WendlowQuestion> GetWorldQuestion(long categoryId) =>
        (await GetQuestions(categoryId, 1)).FirstOrDefault() ?? throw new ServiceException($"Category {categoryId} has no question.");

    /// Everybody is asked the same on a day.
    public Task<WendlowQuestion> GetDailyQuestion(DateTime date) =>
        Require<WendlowQuestion>("get_daily_question.php", ("date", Number(date.GetDateInt())));

    public Task<List<WendlowQuestion>> GetJobQuestions(long jobId, int questionAmount) =>
        Require<List<WendlowQuestion>>("get_job_questions.php", ("job_id", Number(jobId)), ("questions", Number(questionAmount)), Seed);

    /// Another one in place of a question that the player does not want.
    public Task<WendlowQuestion?> GetCityQuestion(int cityId) => Ask<WendlowQuestion>("get_city_question.php", ("location_id", Number(cityId)), Seed);

    public Task<WendlowQuestion?> GetJobQuestion(long jobId) => Ask<WendlowQuestion>("get_job_question.php", ("job_id", Number(jobId)), Seed);

    public Task<List<string>?> GetSightIntroTexts(long sightId) => Ask<List<string>>("get_landmark_intro_texts.php", ("landmark_id", Number(sightId)));

    /// Only the texts are filled.
    public Task<LocalBackendData?> GetLocalHelpTexts(long localId) => Ask<LocalBackendData>("get_local_info_solution.php", ("local_id", Number(localId)));

    public Task<SouvenirBackendData?> GetSouvenir(long souvenirId) => Ask<SouvenirBackendData>("get_souvenir.php", ("souvenir_id", Number(souvenirId)));
}
