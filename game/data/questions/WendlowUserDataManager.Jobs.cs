namespace Wendlow;

/// What the player has worked as in the city in which she is, and what its newspaper offers her next.
partial class WendlowUserDataManager
{
    /// The weight that a job gains when she picks it: from then on it is offered far more often.
    const int PickedJobWeight = 10;

    static List<long>? CompletedJobIds => Data.CityCompletedJobs?.GetValueOrDefault(GetCurrentCityId());

    /// What is offered becomes a little less likely. Jobs that are done return only when too few others are left.
    public static async Task<List<JobConfigData>?> GetNewspaperJobs(int count)
    {
        var cityId = GetCurrentCityId();
        var weights = Data.NewspaperCityId == cityId && Data.NewspaperJobWeights is { } known ? known : await FetchJobWeights(cityId);
        weights.RemoveAll(job => IsJobCompleted(job.JobId));
        if (weights.Count < count)
        {
            Data.CityCompletedJobs?.Remove(cityId);
            weights = await FetchJobWeights(cityId);
        }
        var chosen = weights.Count == count ? weights : DrawJobs(weights, count);
        SetDirty().Forget();
        return await Content.GetJobConfigsFromIds(Locale, [.. chosen.Select(job => job.JobId)]);
    }

    public static void SelectedJob(long jobId) => Data.NewspaperJobWeights?.Find(job => job.JobId == jobId)?.Weight += PickedJobWeight;

    public static Task AddCompletedJob(long jobId)
    {
        Change(it => EntryOf(it.CityCompletedJobs ??= [], GetCurrentCityId()).Add(jobId));
        return Task.CompletedTask;
    }

    public static bool IsJobCompleted(long jobId) => CompletedJobIds?.Contains(jobId) == true;

    /// None when the service does not tell.
    public static async Task<List<JobConfigData>?> GetCompletedJobs() => CompletedJobIds is { } ids ? await Content.GetJobConfigsFromIds(Locale, ids) : [];

    public static async Task<List<JobConfigData>> GetCompletedJobsByCategory(long categoryId) =>
        (await GetCompletedJobs() ?? throw new ServiceException("There is no list of the completed jobs.")).FindAll(job => job.CategoryId == categoryId);

    public static Task<Dictionary<long, List<JobConfigData>>> GetJobCategories() => Content.GetJobCategories(Locale, GetCurrentCityId());

    static async Task<List<WendlowNewspaperJobWeight>> FetchJobWeights(int cityId)
    {
        var weights = await Content.GetNewspaperJobWeights(Locale, cityId) ?? throw new ServiceException($"There is no newspaper for city {cityId}.");
        Data.NewspaperCityId = cityId;
        return Data.NewspaperJobWeights = weights;
    }

    static List<WendlowNewspaperJobWeight> DrawJobs(List<WendlowNewspaperJobWeight> weights, int count)
    {
        var chosen = new List<WendlowNewspaperJobWeight>();
        var pool = weights.FindAll(job => job.Weight > 0);
        while (chosen.Count < count && pool.Count > 0)
        {
            var ticket = Game.Chance.Int(pool.Sum(job => job.Weight));
            var drawn = pool.First(job => (ticket -= job.Weight) < 0);
            pool.RemoveAll(job => job.JobId == drawn.JobId);
            drawn.Weight = Math.Max(1, drawn.Weight - 1);
            chosen.Add(drawn);
        }
        return chosen;
    }
}
