namespace Wendlow;

/// Questions and their pictures are fetched while the piece still walks. Each kind keeps its pictures apart, and lets go only of its own.
partial class BoardViewController
{
    const int StarDestinationDraw = 5, LandmarkDraw = 100, LandmarkQuestions = 10;

    readonly BackgroundImageCache _dailyQuestionImageCache = NewImageCache();
    readonly BackgroundImageCache _cityQuestionImageCache = NewImageCache();
    readonly BackgroundImageCache _landmarkQuestionImageCache = NewImageCache();
    readonly BackgroundImageCache _jobQuestionImageCache = NewImageCache();
    readonly BackgroundImageCache _starDestinationImageCache = NewImageCache();
    Task _preloadingTask = Task.CompletedTask;
    Task _preloadingLandmarkTask = Task.CompletedTask;
    WendlowQuestion? _cachedCityQuestion;
    WendlowQuestion? _cachedStarDestinationQuestion;
    List<WendlowQuestion> _cachedJobQuestion = [];
    List<WendlowQuestion>? _cachedLandmarkQuestions = [];
    JobItemConfig? _cachedJobConfig;
    JobItemConfig? _currentJobItemConfig;

    /// Fetched for one job; they come again when it needs more.
    public int JobQuestions { get; set; } = 13;

    static WendlowLocales Locale => WendlowDataManager.CurrentLocale;

    /// Fetches what is missing of all that may be asked next; on a newspaper also the current job's questions. The next question waits for it.
    public Task PreloadQuestions(TileData? tile) => _preloadingTask = Preload(tile, _preloadingTask);

    /// The ten newest, one for each tile of the way. Their pictures come behind.
    public Task PreloadLandmarkQuestions() => _preloadingLandmarkTask = PreloadLandmark();

    /// Puts the question of that day on the board; the next preload fetches it.
    public void SetDailyQuestionDate(DateTime date, bool frozen)
    {
        BoardGame.IsRetro = date.Date < DeviceClock.Local.Date;
        BoardGame.DailyDate = date;
        BoardGame.DailyDateFrozen = frozen;
        BoardGame.CachedDailyQuestion?.UnloadImage(_dailyQuestionImageCache);
        BoardGame.CachedDailyQuestion = null;
    }

    async Task Preload(TileData? tile, Task earlier)
    {
        // Two preloads side by side would each draw a question from the deck. One that has failed does not stop the next.
        await earlier.Settled();
        if (StarDestination is { } place)
            await Fill(_cachedStarDestinationQuestion, () => DrawQuestionAt(place), it => _cachedStarDestinationQuestion = it, _starDestinationImageCache);
        else
        {
            await Fill(BoardGame.CachedDailyQuestion, DrawDailyQuestion, it => BoardGame.CachedDailyQuestion = it, _dailyQuestionImageCache);
            await Fill(_cachedCityQuestion, () => DrawCityQuestion(CurrentCityConfig), it => _cachedCityQuestion = it, _cityQuestionImageCache);
        }
        if (tile?.Is(BoardGameTileType.Newspaper) == true)
            await PreloadJob();
    }

    async Task Fill(WendlowQuestion? cached, Func<Task<WendlowQuestion?>> draw, Action<WendlowQuestion> keep, BackgroundImageCache images)
    {
        var board = _boardData;
        // The player may have flown to another board while the question was on its way.
        if (cached != null || await draw() is not { } question || board != _boardData)
            return;
        keep(question);
        await question.PreloadImage(images);
    }

    /// Prefers a question that she has not been asked just now.
    async Task<WendlowQuestion?> DrawQuestionAt(SpecialDestinationConfig place)
    {
        var drawn = await _dataManager.GetQuestions(Locale, place.Data.QuestionCategoryId, StarDestinationDraw);
        return drawn?.ExceptBy(_dataManager.GetRecentQuestions().Select(recent => recent.QuestionId), it => it.QuestionId).FirstOrDefault()
            ?? drawn?.FirstOrDefault();
    }

    /// None when she has chosen another day while the question was on its way.
    async Task<WendlowQuestion?> DrawDailyQuestion()
    {
        var day = BoardGame.DailyDate;
        var question = await _dataManager.GetDailyQuestion(day);
        return day.Date == BoardGame.DailyDate.Date ? question : null;
    }

    /// A city may begin with questions of its own. Where one of these does not come, a usual one is asked.
    static async Task<WendlowQuestion?> DrawCityQuestion(CityConfig city)
    {
        var isOnboarding = city.OnboardingCategory != 0 && !WendlowUserDataManager.CompletedOnboardingQuestions(city.CityId);
        return (isOnboarding ? await WendlowUserDataManager.GetOnboardingQuestion(city) : null)
            ?? await WendlowUserDataManager.GetCityQuestion(WendlowUserDataManager.GetNextQuestionDifficulty(city), city);
    }

    async Task PreloadJob()
    {
        if (_currentJobItemConfig != _cachedJobConfig)
            ForgetJobQuestions();
        if (_currentJobItemConfig is not { } job || _cachedJobQuestion.Count > 0)
            return;
        var questions = await GetQuestions(job.QuestionSourceType, job.QuestionId, JobQuestions);
        // Who comes back to a job is asked first what is new to her.
        _cachedJobQuestion = [.. (questions ?? []).OrderBy(_dataManager.WasAsked)];
        _cachedJobConfig = job;
        if (questions == null)
            Log.Error($"No job questions found for job id: {job.QuestionId} with source {job.QuestionSourceType}");
        await Task.WhenAll(_cachedJobQuestion.Select(question => question.PreloadImage(_jobQuestionImageCache)));
    }

    async Task PreloadLandmark()
    {
        if (_boardWideSightsItemConfig is not { } landmark)
            return;
        // If the new questions do not come, those of the last landmark must not be asked instead.
        _cachedLandmarkQuestions = null;
        var questions = await GetQuestions(landmark.QuestionSourceType, landmark.QuestionId, LandmarkDraw) ?? [];
        _cachedLandmarkQuestions = [.. questions.OrderByDescending(question => question.QuestionId).Take(LandmarkQuestions)];
        foreach (var question in _cachedLandmarkQuestions)
            question.PreloadImage(_landmarkQuestionImageCache).Forget();
    }

    Task<List<WendlowQuestion>?> GetQuestions(QuestionSourceType source, long id, int amount) =>
        source == QuestionSourceType.Category ? _dataManager.GetQuestions(Locale, id, amount) : _dataManager.GetJobQuestions(Locale, id, amount);

    void ForgetJobQuestions()
    {
        _cachedJobQuestion = [];
        _jobQuestionImageCache.Clear();
    }

    void ForgetQuestions()
    {
        ForgetJobQuestions();
        _cachedCityQuestion = null;
        _cachedStarDestinationQuestion = null;
        _cachedLandmarkQuestions = [];
        BoardGame?.CachedDailyQuestion = null;
        _preloadingTask = Task.CompletedTask;
        _preloadingLandmarkTask = Task.CompletedTask;
        foreach (var images in new[] { _dailyQuestionImageCache, _cityQuestionImageCache, _starDestinationImageCache, _landmarkQuestionImageCache })
            images.Clear();
    }

    static BackgroundImageCache NewImageCache() => new(cacheLocally: false);
}
