namespace Wendlow.Server;

/// Where a person has got to with her points, and what she has picked up on the way. More points never take anything away.
sealed class Journeys(GameContent content)
{
    /// What the main road has brought at the end of so many cities.
    public int RoadThrough(int cities)
    {
        var scores = content.Population.CityScores;
        return (int)(cities == 0 ? 0 : cities <= scores.Count ? scores[cities - 1] : scores[^1] + (scores[^1] - scores[^2]) * (cities - scores.Count));
    }

    public City City(Person person, int score) => content.Cities[Entered(person, score) - 1];

    public List<City> Cities(Person person, int score) => [.. content.Cities.Take(Entered(person, score))];

    /// The souvenirs that she has found, by the names of their item types.
    public List<string> Souvenirs(Person person, int score) =>
        Found(person, score, 300, 2800, city => city.Souvenirs.Select((it, rarity) => ($"souvenirs_{city.Id}_{it.Id}", it.Id, rarity)));

    public List<CityCard> Cards(Person person, int score) => Found(person, score, 20, 700, city => city.Pack.Cards.Select(it => (it, it.Id, it.Rarity)));

    int Entered(Person person, int score)
    {
        var count = 1;
        while (count < content.Cities.Count && Arrival(person, count) <= score)
            count++;
        return count;
    }

    /// Souvenirs, cards and the like make up the rest of her points.
    int Arrival(Person person, int place) => (int)(RoadThrough(place) / new Luck(person.Seed, -2).Between(0.72, 0.92));

    /// Each thing comes so many points after her arrival in its city, and later the rarer it is.
    List<T> Found<T>(Person person, int score, int soonest, int latest, Func<City, IEnumerable<(T Thing, int Id, int Rarity)>> things)
    {
        var found = new List<T>();
        foreach (var (place, city) in Cities(person, score).Index())
        {
            var since = score - Arrival(person, place);
            foreach (var (thing, id, rarity) in things(city))
                if (new Luck(person.Seed, -id).Between(soonest, latest) * (rarity + 1) <= since)
                    found.Add(thing);
        }
        return found;
    }
}
