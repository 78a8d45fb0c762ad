/*
 * Forms teams out of settlers and returns them without storing them. The public `Found` picks a
 * leader and mates for each team, home teams first, and the private one turns them into a `Team`
 * with scores, admins and log. It also writes `TeamId` into the members' documents, so the caller
 * must store those afterwards. Scores and periods must already stand in the documents, since the
 * team's totals are summed from them.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Gathers new settlers into teams that look as if they had long been there. Some stay without one, to join the teams of real players.
sealed class TeamFounders(GameContent content, Teams teams, Luck luck, long now)
{
    const int Smallest = 5, LargestAtHome = 14, Badges = 16, MinLevelStep = 100;
    const double MostInTeams = 0.82;

    readonly PopulationPlan _plan = content.Population;
    readonly Names _names = new(content.Population, teams.All().Select(it => it.Name));
    readonly Journeys _journeys = new(content);

    /// The first ones are open teams of the home country.
    public List<Team> Found(List<Settler> settlers, string home, int count)
    {
        var opens = Profiles.Opens(content, "TeamsUnlock");
        // Only those whose score has opened teams can be in one.
        var free = luck.Shuffled(settlers.Where(it => it.Document.Whole("PlayerScore") >= opens));
        // Named before anybody joins, or the first teams would take in those who are to lead the last.
        var leadersAtHome = free.Where(it => it.Person.IsRegular && it.Person.Country == home).Take(Math.Min(count, _plan.NeighbourTeams)).ToArray();
        // Seats to give out beyond the smallest size: 1,000 settlers, 700 of them eligible, and 60
        // teams leave 700 - 300 = 400. It can be negative, which the clamp below turns into no
        // extra seats.
        var spare = Math.Min((int)(settlers.Count * MostInTeams), free.Count) - count * Smallest;
        free.RemoveAll(leadersAtHome.Contains);
        var founded = new List<Team>();
        for (var number = 0; number < count; number++)
        {
            var atHome = number < _plan.NeighbourTeams;
            // The eighth power keeps most teams elsewhere small: with 50 seats, a share of 0.5
            // gives 5 members and one of 0.9 gives 24.
            var wanted = atHome ? luck.Between(Smallest + 2, LargestAtHome) : Smallest + (int)((teams.Seats - Smallest) * Math.Pow(luck.Share(), 8));
            var more = Math.Clamp(wanted - Smallest, 0, Math.Max(spare, 0));
            spare -= more;
            // A leader from elsewhere is still in `free`, while those at home were taken out
            // before. Without a leader the number is skipped, as a later one may still find hers.
            if ((atHome ? leadersAtHome.ElementAtOrDefault(number) : free.Find(it => it.Person.IsRegular && it.Person.Country != home)) is not { } leader)
                continue;
            // Her compatriots first, and at home those who play daily: these are the teams that a real player will try.
            var mates = free.Where(it => it != leader).OrderBy(it => it.Person.Country != leader.Person.Country)
                .ThenBy(it => atHome && !it.Person.IsRegular && luck.Chance(0.8));
            List<Settler> members = [leader, .. mates.Take(Smallest + more - 1)];
            // `free` only shrinks, so no later team could be filled either.
            if (members.Count < Smallest)
                break;
            free.RemoveAll(members.ToHashSet().Contains);
            founded.Add(Found(members, atHome));
        }
        return founded;
    }

    Team Found(List<Settler> members, bool atHome)
    {
        // One or two, those who play daily first. Together with the leader, who is always
        // `members[0]`, they become the admins.
        var deputies = members.Skip(1).OrderBy(it => !it.Person.IsRegular).Take(luck.Between(1, 2));
        // The entry level never exceeds the weakest member's score: 1,270 is rounded down to
        // 1,200, unless the plan's limit is lower.
        var weakest = members.Min(it => it.Document.Whole("PlayerScore"));
        var team = new Team
        {
            Id = luck.Id(),
            TeamTag = string.Concat(luck.Shuffled(Teams.TagLetters).Take(Teams.TagLength)),
            Name = _names.ForTeam(luck),
            Description = luck.Pick(content.ChatIn(members[0].Person.Country).Introductions),
            Avatar = luck.Between(0, Badges - 1),
            Public = atHome || luck.Chance(0.7),
            MinLevel = atHome || luck.Chance(0.4) ? 0 : Math.Min(weakest, _plan.HighestMinLevel) / MinLevelStep * MinLevelStep,
            CreatorCountryCode = members[0].Person.Country,
            Players = members.ConvertAll(it => it.Person.Id),
            Admins = [.. deputies.Prepend(members[0]).Select(it => it.Person.Id)],
            Score = members.Sum(it => it.Document.Whole("PlayerScore")),
            ScoreTimestamp = members.Max(it => it.Document.Number("PlayerScoreTimestamp")),
            WeeklyPeriod = Periods.Week(Time(now)),
            MonthlyPeriod = Periods.Month(Time(now)),
        };
        // A member who last won points in an earlier week still holds that week's score, which
        // must not count for this one.
        team.WeeklyScore = members.Where(it => it.Document.Whole("WeeklyPeriod") == team.WeeklyPeriod).Sum(it => it.Document.Whole("WeeklyScore"));
        team.MonthlyScore = members.Where(it => it.Document.Whole("MonthlyPeriod") == team.MonthlyPeriod).Sum(it => it.Document.Whole("MonthlyScore"));
        foreach (var member in members)
            member.Document["TeamId"] = team.Id;
        team.AddToLog(Log(members), Time(now));
        return team;
    }

    /// The log tells who came last, and what all have done since yesterday.
    IEnumerable<TeamLogEntry> Log(List<Settler> members)
    {
        // The last in the list passes for the latest to join, at the start of a session she really
        // played. If she had not begun by the drawn time, no entry is made.
        var youngest = members[^1].Person;
        if (youngest.LastSession(now - luck.Between(0, 5 * Day)) is { } session)
            yield return new(TeamLogType.Joined, youngest.Name, null, session.Start);
        foreach (var (person, document) in members)
            foreach (var entry in Deeds.Of(person, person.Gains(now - Day, now), document.Whole("PlayerScore"), _journeys))
                yield return entry;
    }
}
