/*
 * Walks through a person's gains in the order given, following her score from before the first to
 * after the last, and turns some of them into log entries.
 */
namespace Wendlow.Server;

/// What a person's gains were for, as her team's log tells it.
static class Deeds
{
    /// `score` is hers after the last of them.
    public static IEnumerable<TeamLogEntry> Of(Person person, List<Gain> gains, int score, Journeys journeys)
    {
        // With 500 at the end and gains of 30 and 20, the walk starts from 450.
        score -= gains.Sum(it => it.Points);
        var city = journeys.City(person, score);
        foreach (var (time, points) in gains)
        {
            score += points;
            // Made from the gain's time, so the same gain draws the same landmark or job whenever
            // it is told.
            var luck = new Luck(person.Seed, time);
            var next = journeys.City(person, score);
            if (next != city)
            {
                // Dated one earlier than the arrival, so the two keep their order by time.
                yield return new(TeamLogType.CityCompleted, person.Name, new("City", city.Name), time - 1);
                yield return new(TeamLogType.Travelled, person.Name, new("City", next.Name), time);
                city = next;
            }
            else if (points == Session.LandmarkPoints)
                yield return new(TeamLogType.LandmarkCompleted, person.Name, new("Landmark", city.Name, LandmarkName: luck.Pick(city.Landmarks).Name), time);
            else if (points == Session.JobPoints && luck.Chance(0.25))
                yield return new(TeamLogType.JobCompleted, person.Name, new("Job", city.Name, JobName: luck.Pick(city.Jobs).Name), time);
        }
    }
}
