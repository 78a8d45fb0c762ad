/*
 * Fetches the jobs of a city, whole, as numbers only or with their weights for the newspaper. The
 * language comes from the caller, and a missing answer is handed on as null, except by
 * GetJobCategories, which builds on GetJobConfigs and throws instead.
 */
namespace Wendlow;

public sealed partial class WendlowDataManager
{
    /// <summary>
    /// Shared, so that the error of GetJobCategories names the endpoint that GetJobConfigs has
    /// asked.
    /// </summary>
    const string CityJobs = "get_city_jobs.php";

    public Task<List<long>?> GetCityJobIds(WendlowLocales locale, int cityId) =>
        Ask<List<long>>("get_city_job_ids.php", In(locale), Field("location_id", cityId));

    /// Drawn anew each time.
    public Task<WendlowJob?> GetCityJob(WendlowLocales locale, int city) => Ask<WendlowJob>("get_city_job.php", In(locale), Field("location_id", city));

    public Task<List<JobConfigData>?> GetJobConfigs(WendlowLocales locale, int cityId) =>
        Ask<List<JobConfigData>>(CityJobs, In(locale), Field("location_id", cityId));

    /// <summary>
    /// The numbers travel as one field of JSON, such as [4,9], not as a bare list with commas like
    /// the pack numbers of GetCollectableCards.
    /// </summary>
    public Task<List<JobConfigData>?> GetJobConfigsFromIds(WendlowLocales locale, IEnumerable<long>? ids) =>
        Ask<List<JobConfigData>>("get_jobs_from_ids.php", In(locale), ("job_ids", Json.Write(ids)));

    /// By the number of the category, all in the service's order.
    public async Task<Dictionary<long, List<JobConfigData>>> GetJobCategories(WendlowLocales locale, int cityId) =>
        (await GetJobConfigs(locale, cityId) ?? throw Nothing(CityJobs)).GroupBy(job => job.CategoryId).ToDictionary(it => it.Key, it => it.ToList());

    public Task<List<WendlowNewspaperJobWeight>?> GetNewspaperJobWeights(WendlowLocales locale, int cityId) =>
        Ask<List<WendlowNewspaperJobWeight>>("get_newspaper_job_weights.php", In(locale), Field("location_id", cityId));
}
