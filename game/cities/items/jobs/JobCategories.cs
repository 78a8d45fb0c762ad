namespace Wendlow;

/// Jobs by the category that their questions come from.
public sealed class JobCategories
{
    public Dictionary<long, List<JobItemConfig>> JobCategoryMap { get; } = [];

    public void AddJobItemConfig(long categoryId, JobItemConfig jobItemConfig)
    {
        if (!JobCategoryMap.TryGetValue(categoryId, out var jobs))
            JobCategoryMap[categoryId] = jobs = [];
        jobs.Add(jobItemConfig);
    }
}
