namespace Wendlow;

/// What the player has worked as.
public sealed partial class WendlowUserDataManager
{
    public static void AddCompletedJob(long cityId, long jobId) => Change(it =>
    {
        it.CityCompletedJobs ??= [];
        if (!it.CityCompletedJobs.TryGetValue(cityId, out var jobs))
            it.CityCompletedJobs[cityId] = jobs = [];
        jobs.Add(jobId);
    });
}
