/*
 * Answers with the jobs of a city or with those named by id, shaped by `Records`, and draws a
 * single one at random.
 */
namespace Wendlow.Server;

/// Tells which work there is.
sealed class JobApi(GameContent content, Media media)
{
    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["get_city_job_ids.php"] = form => new(OfCity(form).Select(it => it.Id)),
        ["get_city_jobs.php"] = form => Configs(form, OfCity(form)),
        ["get_city_job.php"] = form => new(new Records(content, media, form).JobConfig(Draw(OfCity(form)))),
        ["get_jobs_from_ids.php"] = form => Configs(form, Named(form)),
        ["get_newspaper_job_weights.php"] = form => new(OfCity(form).Select(Records.JobWeight)),
    };

    /// <summary>
    /// The draw takes no seed, so a repeated request may bring another job. The count is checked
    /// first because an empty list has no element to index.
    /// </summary>
    static Job Draw(IReadOnlyList<Job> jobs) =>
        jobs.Count > 0 ? jobs[Random.Shared.Next(jobs.Count)] : throw new Refusal(Refused.NotFound, "there is no such city");

    /// <summary>
    /// An unknown city gives an empty list, which only `Draw` refuses.
    /// </summary>
    IReadOnlyList<Job> OfCity(Form form) => content.CityOf(form.Number("location_id"))?.Jobs ?? [];

    /// In the order in which they were asked for.
    IEnumerable<Job> Named(Form form) =>
        from id in JsonSerializer.Deserialize<long[]>(form.Text("job_ids")) ?? []
        join job in content.Cities.SelectMany(it => it.Jobs) on id equals job.Id
        select job;

    Reply Configs(Form form, IEnumerable<Job> jobs) => new(jobs.Select(new Records(content, media, form).JobConfig));
}
