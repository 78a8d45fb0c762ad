/*
 * Asks a small world about its players through find, aggregate and count, and holds who is found,
 * in which order, and which fields a stranger gets to see. Fill supplies the same players and team
 * to each test that starts a world, and the expected names follow from its scores and timestamps.
 * The last test goes past the service: it builds a Search directly and lets SQLite explain how it
 * would run the resulting SQL on an empty database made from Schema.Sql.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Wendlow.Server;

namespace Tests.Service;

/// Questions about other players: right for rankings, useless for spies.
public class QueryTests
{
    const string Ada = "aaaaaaaaaaaaaaaaaaaaaaaa";
    const string Ben = "bbbbbbbbbbbbbbbbbbbbbbbb";
    const string Cem = "cccccccccccccccccccccccc";
    const string Dev = "dddddddddddddddddddddddd";
    const string New = "eeeeeeeeeeeeeeeeeeeeeeee";
    const string Team = "111111111111111111111111";

    /// <summary>
    /// The details carry the tests. Ada and Ben tie at 50 points, and Ben's earlier timestamp puts
    /// him first. Both name the team, but its Players list holds only Ada. Cem's timestamp lies far
    /// in the future, and his name contains an open parenthesis. Dev alone has useDevMode set, and
    /// Ada alone has fields that must stay hidden.
    /// </summary>
    static void Fill(Documents documents)
    {
        void Player(string id, string json) => documents.Put("player", id, (JsonObject)JsonNode.Parse(json)!);
        Player(Ada, $$"""
            {"useDevMode":false,"Username":"Ada","PlayerScore":50,"PlayerScoreTimestamp":9,"CountryCode":"SE","WeeklyPeriod":202601,"WeeklyScore":5,
             "TeamId":"{{Team}}","DailyStreakData":{"CurrentStreak":4},"FacebookId":"f-ada",
             "Currencies":{"currencies":{"Items":[]},"QuestSystem":{"x":1} },"AppleAccessToken":"secret"}
            """);
        Player(Ben, $$"""{"useDevMode":false,"Username":"Ben","PlayerScore":50,"PlayerScoreTimestamp":7,"CountryCode":"SE","TeamId":"{{Team}}"}""");
        Player(Cem, """{"useDevMode":false,"Username":"Cem (the 2nd)","PlayerScore":700,"PlayerScoreTimestamp":99999999999,"CountryCode":"TR"}""");
        Player(Dev, """{"useDevMode":true,"Username":"Dev","PlayerScore":9000}""");
        // Has no name and therefore turns up in none of the results, not even for empty criteria.
        // The same goes for a caller who has just started.
        Player(New, """{"useDevMode":false}""");
        documents.Put("teams", Team, (JsonObject)JsonNode.Parse($$"""{"Name":"Foxes","Avatar":3,"Players":["{{Ada}}"]}""")!);
    }

    /// Criteria, and who meets them, best score first.
    public static TheoryData<string, string> Criteria => new()
    {
        { """{"useDevMode":false}""", "Cem Ben Ada" },
        { "{}", "Dev Cem Ben Ada" },
        { """{"PlayerScore":"$gt 50"}""", "Dev Cem" },
        { """{"PlayerScore":"$lt 700","CountryCode":"SE"}""", "Ben Ada" },
        { """{"PlayerScore":"$gt what"}""", "" },
        { """{"useDevMode":"true"}""", "Dev" },
        { $$"""{"_id":"$id {{Ben}}"}""", "Ben" },
        { """{"Username":"$regex ^b"}""", "Ben" },
        { """{"Username":"$regex (the"}""", "Cem" },
        { """{"Username":"$regex ((a{0,999}){0,999}){0,999}$"}""", "" },
        { """{"DailyStreakData.CurrentStreak":4}""", "Ada" },
        { """{"NoSuchField":1}""", "" },
        { """{"WeeklyPeriod":null}""", "Dev Cem Ben" },
        { """{"Username":"' OR 1=1 --"}""", "" },
        { """{"FacebookId":"f-ada"}""", "Ada" },
        { """{"FacebookId":"$regex f"}""", "" },
        { """{"FacebookId":"f-ada","AppleAccessToken":"$regex s"}""", "" },
        { """{"AppleAccessToken":"secret"}""", "" },
        { """{"Currencies.QuestSystem.x":1}""", "" },
        { """{"Currencies":"$regex x"}""", "" },
    };

    /// <summary>
    /// Some cases are less plain than they look. A comparison with a word instead of a number meets
    /// nobody. Patterns ignore case, and "(the", which is no valid expression, is looked for as
    /// plain text. Null meets players who lack the field. FacebookId can be matched as a whole but
    /// not by pattern, since patterns would let a stranger guess it piece by piece; criteria on
    /// hidden fields find nobody, even next to one that fits.
    /// </summary>
    [Theory]
    [MemberData(nameof(Criteria))]
    public async Task Finds_who_meets_the_criteria(string criteria, string names)
    {
        await using var world = await World.Start(Fill);
        var caller = await world.Caller().Start();
        var question = $$"""{"Type":"player","Match":{{criteria}},"Sort":{"PlayerScore":-1,"PlayerScoreTimestamp":1},"Projection":["Username"]}""";

        var rows = (await caller.Post("aggregate", question))["data"]!.AsArray();
        var count = await caller.Post("count", question);

        // The names are cut at the first space, so "Cem (the 2nd)" counts as "Cem".
        Assert.Equal(names, string.Join(' ', rows.Select(it => ((string)it!["Username"]!).Split(' ')[0])));
        Assert.Equal(rows.Count, (int)count["data"]!);
    }

    /// <summary>
    /// SQL is smuggled in as field name, sort field, key or type; other cases ask for
    /// installations, directly or through a Lookup, or give a list where a single value belongs.
    /// </summary>
    [Theory]
    [InlineData("""{"Type":"player","Criterias":{"a') OR 1=1 --":1}}""")]
    [InlineData("""{"Type":"player","Sort":{"PlayerScore DESC; DROP TABLE documents":1}}""")]
    [InlineData("""{"Type":"player","OrCriterias":[{"Key":"_id' --","Values":["x"]}]}""")]
    [InlineData("""{"Type":"installations","Criterias":{}}""")]
    [InlineData("""{"Type":"player' --","Criterias":{}}""")]
    [InlineData("""{"Type":"player","Criterias":{"Username":["Ada"]}}""")]
    [InlineData("""{"Type":"player","Lookup":[{"From":"installations","LocalField":"_id","ForeignField":"Player","As":"x"}]}""")]
    public async Task Refuses_questions_made_to_change_the_query(string question)
    {
        await using var world = await World.Start(Fill);
        var caller = await world.Caller().Start();
        foreach (var endpoint in new[] { "find", "aggregate" })
            Assert.False((bool)(await caller.Post(endpoint, question))["success"]!);
        // Ada, Ben, Cem and Dev are still there; the two players without a name are not counted.
        Assert.Equal(4, (int)(await caller.Post("count", """{"Type":"player"}"""))["data"]!);
    }

    [Fact]
    public async Task Shows_others_only_what_is_public()
    {
        await using var world = await World.Start(Fill);
        var caller = await world.Caller().Start();
        await caller.Save("""{"Username":"Me","AppleAccessToken":"mine"}""");

        var whole = await Find("""{"Type":"player","OrCriterias":[{"Key":"_id","Values":["aaaaaaaaaaaaaaaaaaaaaaaa"]}]}""");
        // Whoever asks by the FacebookId already knows it and gets it back. The token is left out
        // though it was asked for, Currencies comes without its QuestSystem, and _id comes first
        // though nobody asked.
        var known = await Find("""{"Type":"player","Criterias":{"FacebookId":"f-ada"},"Projection":["FacebookId","AppleAccessToken","Currencies"]}""");
        // Cem's stored timestamp is 99999999999, but others are shown a time no later than now.
        var future = await Find($$"""{"Type":"player","Criterias":{"_id":"{{Cem}}"},"Projection":["PlayerScoreTimestamp"]}""");
        // For the caller's own player the token is shown, so hiding depends on who asks.
        var own = await Find($$"""{"Type":"player","Criterias":{"_id":"{{caller.Player}}"},"Projection":["AppleAccessToken"]}""");

        Assert.Null(whole["FacebookId"]);
        Assert.Null(whole["AppleAccessToken"]);
        Assert.Equal("Ada", (string?)whole["Username"]);
        Assert.Equal(["_id", "FacebookId", "Currencies"], known.AsObject().Select(it => it.Key));
        Assert.Equal("""{"currencies":{"Items":[]}}""", known["Currencies"]!.ToJsonString());
        Assert.InRange((long)future["PlayerScoreTimestamp"]!, 1, DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        Assert.Equal("mine", (string?)own["AppleAccessToken"]);

        async Task<JsonNode> Find(string question) => Assert.Single((await caller.Post("find", question))["data"]!["Items"]!.AsArray())!;
    }

    [Fact]
    public async Task A_ranking_page_names_the_team_only_of_its_members()
    {
        await using var world = await World.Start(Fill);
        var caller = await world.Caller().Start();
        // The ranking runs Cem, Ben, Ada; skipping one and taking two leaves Ben and Ada. Ben's
        // TeamId points to the Foxes, who do not list him, so his teams stay empty.
        var reply = await caller.Post("aggregate", """
            {"Type":"player","Match":{"useDevMode":false},"Sort":{"PlayerScore":-1,"PlayerScoreTimestamp":1},"Skip":1,"Limit":2,
             "Projection":["Username","teams.Name","teams.Avatar"],"Lookup":[{"From":"teams","LocalField":"TeamId","ForeignField":"_id","As":"teams"}]}
            """);
        Assert.Equal(
            $$"""[{"_id":"{{Ben}}","Username":"Ben","teams":[]},{"_id":"{{Ada}}","Username":"Ada","teams":[{"Name":"Foxes","Avatar":3}]}]""",
            reply["data"]!.ToJsonString());
    }

    /// Without an index, each of these would read every document of the world.
    public static TheoryData<string, string, string, string[]> FrequentQuestions => new()
    {
        { "ranking", "player", """{"useDevMode":false}""", ["PlayerScore", "PlayerScoreTimestamp"] },
        { "weekly_ranking", "player", """{"useDevMode":false,"WeeklyPeriod":202601}""", ["WeeklyScore", "PlayerScoreTimestamp"] },
        { "monthly_ranking", "player", """{"useDevMode":false,"CountryCode":"SE","MonthlyPeriod":202601}""", ["MonthlyScore", "PlayerScoreTimestamp"] },
        { "streak_ranking", "player", """{"useDevMode":false}""", ["DailyStreakData.CurrentStreak"] },
        { "facebook", "player", """{"FacebookId":"x"}""", [] },
        { "players_of_machine", "installations", """{"Machine":"local","Player":"x"}""", [] },
        { "raids_on_player", "attacks", """{"PlayerId":"$id x"}""", [] },
        { "(collection=? AND id=?)", "player", """{"_id":"x"}""", [] },
    };

    [Theory]
    [MemberData(nameof(FrequentQuestions))]
    public void Frequent_questions_use_an_index(string index, string collection, string criteria, string[] order)
    {
        var search = new Search(collection) { Limit = 50 };
        // Sorted questions are rankings, which leave out players without a name. The condition has
        // to be in the SQL here too, or the plan would be that of another question.
        if (order.Length > 0)
            search.Has("Username");
        foreach (var (field, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(criteria)!)
            search.Meets(field, value);
        // Scores and streaks run downwards and the timestamp upwards, so that among equals the
        // earlier one leads.
        foreach (var field in order)
            search.SortBy(field, field != "PlayerScoreTimestamp");

        using var connection = new SqliteConnection("Data Source=:memory:");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = Schema.Sql;
        command.ExecuteNonQuery();
        command.CommandText = "EXPLAIN QUERY PLAN " + search.RowsSql;
        // Parameters are numbered from $1, the values from 0.
        for (var i = 0; i < search.Values.Count; i++)
            command.Parameters.AddWithValue("$" + (i + 1), search.Values[i]);
        using var plan = command.ExecuteReader();

        Assert.True(plan.Read());
        // Column 3 holds the description of the step. The space in front keeps "ranking" from
        // matching within "weekly_ranking". The last case names no index but the columns of the
        // key that is searched.
        Assert.Contains(" " + index, plan.GetString(3));
        // SQLite reports a separate sort as a further row, so a single row means that the index
        // delivers the order as well.
        Assert.False(plan.Read(), "the rows are sorted once more");
    }
}
