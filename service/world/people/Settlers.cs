/*
 * Makes simulated players with their documents and hands them to `Population`. For a whole world
 * or one country, `Settle` deals out ascending scores by rank, `Draw` makes each person,
 * `WithPast` gives her a history that fits her score, and `Gather` has `TeamFounders` form teams
 * before it stores everything. Newcomers skip scores and teams: they begin at their time of
 * arrival with score 0. All draws come from the `Luck` passed along, so the order of the steps is
 * part of the result.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Brings persons into the world: many with a past when it is made, and single newcomers ever after.
sealed class Settlers(GameContent content, Population population, Profiles profiles, Teams teams)
{
    const int SlowestPace = 15, LowestScore = 10;

    readonly PopulationPlan _plan = content.Population;
    readonly int _leagueOpens = Profiles.Opens(content, "LeagueUnlock");
    /// <summary>
    /// One more than the highest level, since level 0 counts too.
    /// </summary>
    readonly int _leagueLevels = (int)content.Settings["max_trailmoor_league_level"] + 1;

    /// <summary>
    /// Each country stands here as many times as its share says, so an even pick from the list is a
    /// weighted one.
    /// </summary>
    readonly List<Homeland> _homelands =
        [.. content.Population.Regions.SelectMany(it => it.Countries).SelectMany(it => Enumerable.Repeat(it, it.Share))];

    public void SettleWorld(Homeland home, Luck luck, long now)
    {
        var abroad = _homelands.FindAll(it => it.Code != home.Code);
        // Each foreign country comes once before the weighted picks, so that small ones are
        // represented too, as far as the total leaves room. The picks are more than needed; `Take`
        // cuts them off.
        var elsewhere = abroad.Distinct().Concat(Enumerable.Range(0, _plan.Persons).Select(_ => luck.Pick(abroad)));
        Settle(home, Enumerable.Repeat(home, _plan.Neighbours).Concat(elsewhere).Take(_plan.Persons), _plan.Teams, luck, now);
    }

    /// Neighbours for a real player who lives somewhere else.
    public void SettleCountry(Homeland home, Luck luck, long now) => Settle(home, Enumerable.Repeat(home, _plan.Neighbours), _plan.NeighbourTeams, luck, now);

    /// Neighbours without a team found what a country lacks: a game that finds too few open teams there offers none of them.
    public void FoundMissingTeams(string country, Luck luck, long now)
    {
        var missing = _plan.NeighbourTeams - teams.All().Count(it => it.Public && it.Members < teams.Seats && it.CreatorCountryCode == country);
        if (missing <= 0)
            return;
        // These persons are stored already. `Gather` puts them again, which is how the `TeamId` of
        // those who join gets saved.
        var free = population.Shuffled(luck).Where(it => it.Country == country && teams.MembershipOf(it.Id) == new Membership());
        Gather([.. free.Select(it => new Settler(it, population.Document(it)))], country, missing, luck, now);
    }

    /// Those who start after `from` and up to `to`, each where it is day.
    public void AddNewcomers(long seed, long from, long to)
    {
        // Made only when somebody arrives, then shared by all newcomers of this call.
        Names? names = null;
        for (var day = from / Day; day <= to / Day; day++)
            for (var number = 0; number < _plan.NewcomersADay; number++)
            {
                // Number and day fix her luck, and so her time of arrival. Therefore neighbouring
                // calls such as 10 to 11 and 11 to 12 o'clock see the same newcomers, and the
                // check below lets each in just once.
                var luck = new Luck(seed, $"newcomer {number} of day {day}");
                var time = day * Day + luck.Between(0, Day - 1);
                if (time <= from || time > to)
                    continue;
                var awake = _homelands.FindAll(it => Person.IsDaytime(time, Zone(it)));
                // If it is night in all countries, this newcomer is dropped, not put off.
                if (awake.Count > 0)
                    AddNewcomer(luck.Pick(awake), names ??= FreeNames(), luck, time);
            }
    }

    public void AddNewcomer(Homeland home, Luck luck, long time) => AddNewcomer(home, FreeNames(), luck, time);

    /// <summary>
    /// Multiplied before it is cut, so half hours survive: 5.5 becomes 19,800 seconds.
    /// </summary>
    public static long Zone(Homeland home) => (long)(home.Zone * Hour);

    /// <summary>
    /// Goes from low to high by equal factors, not equal steps: halfway between 10 and 1,000 lies
    /// 100. `low` must be above 0.
    /// </summary>
    static double Blend(double low, double high, double share) => low * Math.Pow(high / low, share);

    Names FreeNames() => new(_plan, population.All.Select(it => it.Name));

    void AddNewcomer(Homeland home, Names names, Luck luck, long time)
    {
        var person = Draw(home, names, luck.Share(), luck) with { Began = time };
        var document = profiles.New(person);
        profiles.Complete(person, document, time);
        population.Add(person, document);
    }

    void Settle(Homeland home, IEnumerable<Homeland> homes, int teamCount, Luck luck, long now)
    {
        var names = FreeNames();
        // The shuffle keeps country and score apart, since the place in this list becomes the
        // rank.
        var ranked = luck.Shuffled(homes);
        var scores = Scores(ranked.Count, luck);
        var belowLeague = scores.Count(it => it < _leagueOpens);
        var settlers = new List<Settler>();
        // With a `PassShare` of 0.25, ranks 3, 7, 11 and so on have a pass, as the product reaches
        // a new whole number there.
        foreach (var (rank, homeland) in ranked.Index())
        {
            // So the passes are spread evenly over the ranks.
            var hasPass = (int)((rank + 1) * _plan.PassShare) > (int)(rank * _plan.PassShare);
            var settler = WithPast(Draw(homeland, names, rank / (ranked.Count - 1.0), luck), scores[rank], hasPass, luck, now);
            // Scores ascend, so everyone from this rank on has opened the league. They are spread
            // evenly: 100 persons on 5 levels make 20 for each, the best on the highest.
            if (rank >= belowLeague)
                PlaceInLeague(settler, (rank - belowLeague) * _leagueLevels / (ranked.Count - belowLeague), luck, now);
            settlers.Add(settler);
        }
        Gather(settlers, home.Code, teamCount, luck, now);
    }

    void Gather(List<Settler> settlers, string home, int teamCount, Luck luck, long now)
    {
        // Must come before the persons are added, because it writes `TeamId` into their documents.
        var founded = new TeamFounders(content, teams, luck, now).Found(settlers, home, teamCount);
        foreach (var (person, document) in settlers)
            population.Add(person, document);
        founded.ForEach(teams.Establish);
    }

    /// The lowest first.
    int[] Scores(int count, Luck luck)
    {
        var best = profiles.Journeys.RoadThrough(content.Cities.Count) + _plan.BestBeyondCities;
        // At least one, since it is a divisor below.
        var beginners = Math.Max(count * _plan.Beginners / _plan.Persons, 1);
        var half = count / 2;
        var scores = new int[count];
        for (var rank = 0; rank < count; rank++)
        {
            // Lies between this rank and the next, which keeps the scores in ascending order.
            var place = rank + luck.Share();
            // The upper half climbs by factors, and the power of 1.5 holds it back at first. From
            // 1,000 to 100,000, the midpoint gets about 5,100.
            scores[rank] = (int)(rank < beginners ? double.Lerp(LowestScore, _plan.BeginnerScore, place / beginners)
                : rank < half ? double.Lerp(_plan.BeginnerScore, _plan.MiddleScore, (place - beginners) / (half - beginners))
                : Blend(_plan.MiddleScore, best, Math.Pow((place - half) / (count - half), 1.5)));
        }
        if (count == _plan.Persons)
            scores[^1] = best;
        for (var pair = 0; pair < _plan.EqualPairs * count / _plan.Persons; pair++)
        {
            // The best has no equal.
            var rank = luck.Between(half, count - 3);
            // Lowers the upper one to the lower one, so the order holds: 5, 7, 9 becomes 5, 5, 9.
            // Overlapping pairs can make three equals.
            scores[rank + 1] = scores[rank];
        }
        return scores;
    }

    /// The keener she is, from 0 to 1, the more she wins in a day and the less likely she is to play only now and then.
    Person Draw(Homeland home, Names names, double keenness, Luck luck)
    {
        // The sine is 0 at both ends, so the least and the most keen keep their speed, while those
        // in the middle vary by up to 0.3.
        var speed = Math.Clamp(keenness + luck.Between(-0.3, 0.3) * Math.Sin(keenness * Math.PI), 0, 1);
        var pace = speed < 0.5 ? Blend(SlowestPace, _plan.MiddlePace, speed * 2) : Blend(_plan.MiddlePace, _plan.BestPace, Math.Pow(speed * 2 - 1, 2));
        // Averages to `RareShare` over all ranks: with 0.1, the chance falls from 0.2 for the
        // least keen to 0 for the keenest.
        var every = luck.Chance(_plan.RareShare * 2 * (1 - keenness)) ? luck.Between(8, 20) : 1;
        // `Began` must be set by the caller before anything asks for her sessions.
        return new(luck.Id(), names.ForPerson(home.Code, luck), home.Code, Zone(home), luck.Seed(), Began: 0, (int)pace, every);
    }

    /// She has played long enough for her points. Only her last weeks are played through, for the lists of the week and the month.
    Settler WithPast(Person drawn, int score, bool hasPass, Luck luck, long now)
    {
        // A score of 3,000 at 100 a day and a factor of 2 gives 62 days. The 2 added days leave
        // room for moving the start to the next morning.
        var days = Math.Min((double)score * drawn.Every / drawn.Pace * luck.Between(1.2, 4) + 2, _plan.LongestPast);
        var person = drawn with { Began = Person.NextDaytime(now - (long)(days * Day), drawn.Zone, luck) };
        var document = profiles.New(person);
        // Her first day always has a session that starts at `Began`, so there is one to find.
        var last = person.LastSession(now)!.Value;
        // 32 days cover any month. `Add` also sets the score to the sum of these gains, so the
        // planned score must be written after it.
        Scoring.Add(document, person.Gains(last.Start - 32 * Day, now));
        document["PlayerScore"] = score;
        document["WeeklyScore"] = Math.Min(document.Whole("WeeklyScore"), score);
        document["MonthlyScore"] = Math.Min(document.Whole("MonthlyScore"), score);
        // Bought at most 9 days before her last session, so it still runs then and `Complete` does
        // not buy another.
        if (hasPass)
            Profiles.BuyPass(document, Math.Max(last.Start - luck.Between(0, 9 * Day), person.Began));
        profiles.Complete(person, document, now);
        return new(person, document);
    }

    /// <summary>
    /// She has played at least as many seasons as she has levels, and otherwise no more than her
    /// weeks allow: level 3 after 10 weeks gives 3 to 10 seasons.
    /// </summary>
    static void PlaceInLeague(Settler settler, int level, Luck luck, long now)
    {
        var weeks = (int)((now - settler.Person.Began) / (7 * Day));
        settler.Document["TrailmoorLeagueLevel"] = level;
        settler.Document["TrailmoorLeagueSeasons"] = level + luck.Between(0, Math.Max(weeks - level, 0));
        settler.Document["TrailmoorLeagueBestScore"] = level == 0 ? 0 : luck.Between(200, 320) + 30 * level;
    }
}

/// A person and her document, before they are stored.
sealed record Settler(Person Person, JsonObject Document);
