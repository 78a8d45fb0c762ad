/*
 * Checks the simulated population as a whole: the figures it starts with, the neighbours and open
 * teams a real player finds in her country, and how both grow with time. The tests read stored
 * documents and teams from a Neighbourhood, and change the world through Do and Pass.
 * HasNeighbours and OpenTeams hold the measure for a country that is ready for a beginner. Persons
 * leaves out Her, so the counts are of the others.
 */
using System.Text.Json.Nodes;
using Wendlow.Server;
using static Wendlow.Server.Seconds;

namespace Tests.Service;

public sealed class PopulationTests : IDisposable
{
    readonly Neighbourhood _world = new();

    /// <summary>
    /// Searches the documents anew at each use, so a test that needs one state for several checks
    /// keeps the list.
    /// </summary>
    List<JsonObject> Persons => _world.All(Accounts.Players).FindAll(it => it.Text("_id") != Neighbourhood.Her);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_new_world_has_a_past_with_neighbours_for_everybody()
    {
        // Most figures are those of population.json.
        var persons = Persons;
        var scores = persons.ConvertAll(it => it.Whole("PlayerScore"));
        // Names that differ in nothing but upper and lower case count as one, so all 1200 must be
        // distinct without regard to case.
        Assert.Equal(1200, persons.Select(it => it.Text("Username")!.ToLowerInvariant()).Distinct().Count());
        Assert.InRange(persons.Count(it => it.Text("Username")!.StartsWith("Trailmoor")), 200, 280);
        Assert.True(persons.Select(it => it.Text("CountryCode")).Distinct().Count() > 40);
        Assert.Equal(600, scores.Count(it => it < 1500));
        Assert.Equal(30, scores.Count(it => it < 100));
        // The best player has finished the road through every city and stands 8000 points beyond
        // it.
        Assert.Equal(new Journeys(Neighbourhood.Content).RoadThrough(Neighbourhood.Content.Cities.Count) + 8000, scores.Max());
        Assert.InRange(_world.World.Population.All.Count(it => !it.IsRegular), 350, 450);
        Assert.InRange(persons.Count(it => it.Number("PurchasedPassExpiresAt") > _world.Now), 70, 72);
        // Ten league levels have at least 40 players each, so a league group can be filled at any
        // of them.
        Assert.Equal(10, persons.CountBy(it => it.Whole("TrailmoorLeagueLevel")).Count(it => it.Value >= 40));
        var teams = _world.Teams.All().ToList();
        Assert.Equal(120, teams.Count);
        Assert.All(teams, team => Assert.True(team is { Members: >= 5 and <= 29, Admins.Count: 2 or 3, Name.Length: <= 20, MinLevel: <= 3000 }));
        Assert.All(teams, team => Assert.NotEmpty(team.TeamLogEntries));
        Assert.All(teams, team => Assert.Contains(team.Description, Neighbourhood.Content.ChatIn(team.CreatorCountryCode).Introductions));
        HasNeighbours(Neighbourhood.HerCountry);

        // The world is told of another country without a change to her stored document; the pass
        // of zero seconds then has to provide the neighbours there.
        _world.Do(() => _world.World.Meet(Neighbourhood.Her, new() { ["CountryCode"] = "MT" }));
        _world.Pass(0);
        HasNeighbours("MT");
    }

    /// With fewer her game offers none of them, but the best of the world, who turn beginners away.
    [Fact]
    public void Ten_teams_take_a_beginner_though_few_of_her_country_play_daily()
    {
        using var world = new Neighbourhood(seed: 308236421625113112);
        Assert.Equal(10, OpenTeams(world, Neighbourhood.HerCountry));
    }

    [Fact]
    public void Neighbours_found_another_team_when_one_of_the_ten_takes_nobody_any_more()
    {
        var before = _world.Teams.All().ToList();
        var closed = before.First(it => it.Public && it.CreatorCountryCode == Neighbourhood.HerCountry);
        closed.Public = false;
        _world.Do(() => _world.Teams.Save(closed));
        // Daily steps give the neighbours three weeks in which to found the missing team.
        for (var day = 0; day < 21; day++)
            _world.Pass(Day);
        Assert.Equal(10, OpenTeams(_world, Neighbourhood.HerCountry));
        // Exactly one team may be new, since a second would mean that more were founded than the
        // closed one left open.
        var founded = Assert.Single(_world.Teams.All(), it => !before.Exists(old => old.Id == it.Id));
        Assert.Equal(founded.Players.Sum(_world.Teams.ScoreOf), founded.Score);
        // Membership is kept in two places, in the team and as TeamId in the player's document,
        // and they must agree.
        Assert.All(founded.Players, it => Assert.Equal((founded.Id, founded.Id), (_world.Teams.Of(it)?.Id, _world.Document(it).Text("TeamId"))));
    }

    [Fact]
    public void A_guest_who_plays_under_every_flag_does_not_fill_the_world()
    {
        foreach (var country in Neighbourhood.Content.Countries)
        {
            // These guests have no stored document; meeting them is enough to make the world look
            // at their country.
            _world.Do(() => _world.World.Meet($"From {country.Code}", new() { ["CountryCode"] = country.Code }));
            _world.Pass(0);
        }
        // A dozen countries get neighbours for her, 130 each.
        Assert.InRange(Persons.Count, 1200, 2700);
    }

    [Fact]
    public void The_scores_are_the_same_however_the_time_is_cut_up_and_a_clock_that_goes_back_undoes_nothing()
    {
        using var other = new Neighbourhood();
        other.Pass(16 * Day);
        // The steps add up to the 16 days of the other world: 6 - 2 + 12 days, while the 5 hours
        // and 100 seconds cancel out. The restart before each step proves that the result rests on
        // what is stored, not on objects in memory.
        foreach (var step in new[] { 100, 5 * Hour, 6 * Day, -2 * Day, 12 * Day - 5 * Hour - 100 })
        {
            _world.Restart();
            _world.Pass(step);
        }
        // Three newcomers a day.
        Assert.Equal(1200 + 16 * 3, Persons.Count, tolerance: 3.0);
        Assert.Equal(Scores(other), Scores(_world));
        Assert.Equal(other.Teams.All().Select(it => (it.Score, it.MonthlyScore)), _world.Teams.All().Select(it => (it.Score, it.MonthlyScore)));

        // Each player becomes one line of text, and sorting the lines keeps the order of the
        // documents out of the comparison.
        static IEnumerable<string> Scores(Neighbourhood world) => world.All(Accounts.Players).Select(it =>
            $"{it["Username"]} {it["PlayerScore"]} {it["WeeklyScore"]} {it["MonthlyScore"]} {it["PlayerScoreTimestamp"]} {it["Currencies"]}").Order();
    }

    void HasNeighbours(string country)
    {
        Assert.True(Persons.Count(it => it.Text("CountryCode") == country) >= 60);
        Assert.True(OpenTeams(_world, country) >= 10);
    }

    /// <summary>
    /// Counts the teams that a beginner could enter at once: open, without a minimum level and with
    /// one of the 30 seats free.
    /// </summary>
    static int OpenTeams(Neighbourhood world, string country) =>
        world.Teams.All().Count(it => it is { Public: true, MinLevel: 0, Members: < 30 } && it.CreatorCountryCode == country);
}
