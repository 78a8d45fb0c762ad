/*
 * Runs a world for 1440 steps of one hour and holds what the other players do against what people
 * could do. Messages are checked while they are posted, by a handler that has to be attached
 * before the first step. Scores are checked hourly for those who have just played, and
 * `CheckedScore` returns the value that is kept in `scores`. Once a day `CheckAll` compares that
 * table with the documents, so a score that moved outside a session shows up as a difference.
 */
using System.Text.Json.Nodes;
using Tests.Startup;
using Wendlow.Server;
using static Wendlow.Server.Seconds;

namespace Tests.Service;

/// Looks at the world after every hour. To be quick, it has a sixth of the persons; `WENDLOW_WHOLE_WORLD=1 dotnet test` takes them all.
public sealed class SixtyDaysTests : IDisposable
{
    readonly Neighbourhood _world = new(Environment.GetEnvironmentVariable("WENDLOW_WHOLE_WORLD") == "1" ? null : Served.With(Shrink));

    /// <summary>
    /// Asks the world anew at each use, so `CheckAll` keeps one answer in a local for its
    /// comparisons.
    /// </summary>
    List<JsonObject> Persons => _world.All(Accounts.Players).FindAll(it => it.Text("_id") != Neighbourhood.Her);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Nothing_gives_the_others_away_in_sixty_days()
    {
        _world.JoinTeam();
        var said = new List<ChatMessage>();
        _world.Chat.Posted += (_, message) =>
        {
            Assert.True(_world.Person(message.PlayerId).Awake(message.Created));
            Assert.True(Person.IsDaytime(message.Created, _world.Person(message.PlayerId).Zone));
            if (message.Kind == ChatKind.Message)
                said.Add(message);
            if (Neighbourhood.Content.ChatIn(Neighbourhood.HerCountry).Talk.Contains(message.Text))
                Assert.NotNull(_world.Person(message.PlayerId).SessionAt(message.Created));
        };
        var scores = Persons.ToDictionary(it => it.Text("_id")!, it => it.Whole("PlayerScore"));
        for (var hour = 1; hour <= 60 * 24; hour++)
        {
            _world.Pass(Hour);
            // Whoever has scored in her sleep is found out at the end of the day.
            var playing = _world.World.Population.All.Where(it => it.Sessions(_world.Now - Hour - 3 * Minute, _world.Now).Any()).ToList();
            // The window above reaches three minutes back beyond the hour, so a session near the
            // border can be looked at twice. The second look passes, as a gain of 0 is allowed.
            var documents = playing.ConvertAll(it => _world.Document(it.Id));
            // Someone who is not in the table yet counts from 0, so her first score seen may be
            // 1500 at most.
            documents.ForEach(it => scores[it.Text("_id")!] = CheckedScore(it, scores.GetValueOrDefault(it.Text("_id")!)));
            if (_world.GetUtcNow() is { DayOfWeek: DayOfWeek.Monday, Hour: 2 } monday)
                Assert.Contains(Persons, it => it.Whole("WeeklyPeriod") == Periods.Week(monday));
            if (hour % 24 == 0)
                CheckAll(scores);
        }
        // Four to ten messages a day are 240 to 600 in the whole run.
        Assert.InRange(said.Count / 60.0, 4, 10);
        Assert.All(said.Index(), it => Assert.DoesNotContain(said.Skip(it.Index + 1).Take(100), later => later.Text == it.Item.Text));
        // The division is whole: of 299 messages at most 28 may fall on a full minute.
        Assert.True(said.Count(it => it.Created % 60 == 0) < said.Count / 10);
        // Of the 30 seats three stay free for her real friends.
        Assert.Equal(27, _world.HerTeam.Members);
    }

    int CheckedScore(JsonObject person, int before)
    {
        var score = person.Whole("PlayerScore");
        Assert.InRange(score - before, 0, 1500);
        Assert.InRange(Math.Max(person.Whole("WeeklyScore"), person.Whole("MonthlyScore")), 0, score);
        Assert.InRange(person.Number("LastSessionEnded"), person.Number("PlayerScoreTimestamp"), _world.Now);
        if (score > before)
            Assert.True(_world.Person(person.Text("_id")!).Awake(person.Number("PlayerScoreTimestamp")));
        return score;
    }

    void CheckAll(Dictionary<string, int> scores)
    {
        var persons = Persons;
        Assert.Equal(scores, persons.ToDictionary(it => it.Text("_id")!, it => it.Whole("PlayerScore")));
        Assert.Equal(persons.Count, persons.DistinctBy(it => it.Text("Username")).Count());
        Assert.DoesNotContain(persons, it => Neighbourhood.Content.CityOf(it.Whole("CurrentCityId")) == null);
        var teams = _world.Teams.All().ToList();
        // A player in two teams would count twice among the members, but once among the distinct
        // players.
        Assert.Equal(teams.Sum(it => it.Members), teams.SelectMany(it => it.Players).Distinct().Count());
        // She is missing from `scores`, as `Persons` leaves her out, and so adds 0 to her team.
        Assert.All(teams, team => Assert.Equal(team.Players.Sum(scores.GetValueOrDefault), team.Score));
        Assert.All(teams, team => Assert.InRange(team.WeeklyScore, 0, team.Score));
    }

    /// <summary>
    /// Overwrites five numbers of the plan in the given folder and keeps its other entries.
    /// </summary>
    static void Shrink(string content)
    {
        var file = Path.Combine(content, "population.json");
        var plan = JsonNode.Parse(File.ReadAllText(file))!;
        plan["persons"] = 200;
        plan["newcomersADay"] = 1;
        plan["neighbours"] = 60;
        plan["neighbourTeams"] = 4;
        plan["teams"] = 12;
        File.WriteAllText(file, plan.ToJsonString());
    }
}
