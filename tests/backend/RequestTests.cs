/*
 * Checks the requests that OlvixApi builds, sends and repeats, and what it makes of the answers.
 * Tests that need real records use a World with a Traveller. Those about odd answers use a
 * SmallServer that gives fixed bytes, to which Ask redirects an ordinary request.
 */
using System.Text;
using Tests.Service;
using Wendlow;

namespace Tests.Backend;

/// Questions to the player-data service: where they go, what they carry, and what is made of the answers.
public class RequestTests
{
    [Fact]
    public async Task Each_builder_finds_its_endpoint_and_the_key_of_its_record()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world).Start();
        var me = OlvixApi.PlayerID;

        // Cuts off the world's address and adds the record's key. Trim drops the gap that a
        // missing key leaves, so an expected text of two words also says that there is no key.
        string Sent<T>(Request<T> it) => $"{it.Method} {it.Url.Replace(world.Connection.Address, "")} {it.DataKey}".Trim();

        Assert.Equal($"GET wendlow/player-data {me}", Sent(OlvixApi.BuildGetRequest<WendlowUserData>("player-data")));
        Assert.Equal($"POST wendlow/player {me}", Sent(OlvixApi.BuildSaveRequest(new WendlowUserData())));
        Assert.Equal("POST wendlow/pull team", Sent(OlvixApi.BuildCustomSaveRequest<PullResults>(new PullQuery(), "pull", "team")));
        // Without a name in the call, the endpoint comes from the query's type. PullQuery yields
        // none, so it throws below unless one is given.
        Assert.Equal("POST wendlow/count", Sent(OlvixApi.BuildCustomRequest<int>(new CountQuery())));
        Assert.Equal("POST wendlow/rows", Sent(OlvixApi.BuildCustomRequest<int>(new WendlowUserData(), "rows")));
        Assert.Equal("POST wendlow/find", Sent(OlvixApi.BuildFindRequest<WendlowUserData>(new())));
        Assert.Equal($"POST wendlow/installation {OlvixApi.InstallationID}", Sent(OlvixApi.BuildSimpleRequest<int>("installation")));
        Assert.Throws<InvalidOperationException>(() => OlvixApi.BuildCustomRequest<int>(new PullQuery()));
    }

    [Fact]
    public void Extra_data_is_merged_in_and_no_id_travels()
    {
        using var loop = new GameLoop();
        var request = new Request<int>
        {
            Data = new { _id = "a", Name = "Anna", Tags = new[] { 1, 2 }, Team = (string?)null },
            ExtraData = new { _id = "b", Name = (string?)null, Tags = new[] { 2, 3 }, More = 1 },
        };

        // The ids are dropped on both sides. A null in the extra data does not erase "Anna", while
        // the null Team of the data itself stays. The lists [1,2] and [2,3] join to [1,2,3],
        // without a second 2.
        Assert.Equal("""{"Name":"Anna","Tags":[1,2,3],"Team":null,"More":1}""", request.JsonData);
    }

    [Fact]
    public async Task The_second_attempt_sends_what_was_signed_although_the_record_has_changed()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        var query = CountQuery.Build("player", null);
        line.Faults = _ =>
        {
            // Runs once the line has read the call, while the game waits for the answer. It looks
            // at the old type before changing it, so only the first attempt fails. Were the second
            // built anew from the query, it would ask for teams and not for players.
            var first = query.Type == "player";
            query.Type = "teams";
            return first ? Fault.ErrorStatus : Fault.None;
        };

        anna.Loop.Run(async () => Assert.Equal(1, (await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<int>(query))).Data));
    }

    /// <summary>
    /// Only a successful answer with an id that is not empty sets the key; a code beside it does no
    /// harm. The data is read in all four rows, even when success is false.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"id":"7","data":{"Size":3}}""", "7")]
    [InlineData("""{"success":true,"code":"none","id":"7","data":{"Size":3}}""", "7")]
    [InlineData("""{"success":true,"id":"","data":{"Size":3}}""", null)]
    [InlineData("""{"success":false,"id":"7","data":{"Size":3}}""", null)]
    public void The_id_of_a_successful_answer_names_the_record_from_then_on(string answer, string? key)
    {
        // The service sends its JSON as Base64, so the server has to do the same.
        using var server = new SmallServer("200 OK", Encoding.UTF8.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(answer))));
        using var loop = new GameLoop();

        loop.Run(async () => Assert.Equal(3, (await Ask(server)).Data?.Size));

        Assert.Equal(key, OlvixApi.BuildGetRequest<Suitcase>().DataKey);
    }

    /// <summary>
    /// An error status is worth a second attempt, hence two calls. An answer with status 200 that
    /// cannot be read is not asked for again.
    /// </summary>
    [Theory]
    [InlineData("500 Broken", "", 2)]
    [InlineData("200 OK", "", 1)]
    [InlineData("200 OK", "<html>", 1)]
    public void Without_an_answer_that_can_be_read_the_question_fails(string status, string body, int calls)
    {
        using var server = new SmallServer(status, Encoding.UTF8.GetBytes(body));
        using var loop = new GameLoop();

        loop.Run(() => Assert.ThrowsAsync<ServiceException>(() => Ask(server)));

        Assert.Equal(calls, server.Calls);
    }

    [Fact]
    public async Task A_ranking_counts_those_who_have_more_and_lists_the_earlier_of_two_equals_first()
    {
        // The period that counts as this week. Records with another one must not enter the weekly
        // ranking.
        var week = DateTime.UtcNow.GetWeekPeriodInt();
        await using var world = await World.Start(documents =>
        {
            void Add(string name, int score, int since, int period, bool developer = false) => documents.Put("player", name, new()
            {
                ["Username"] = name,
                ["useDevMode"] = developer,
                ["PlayerScore"] = score,
                ["PlayerScoreTimestamp"] = since,
                ["WeeklyScore"] = score,
                ["WeeklyPeriod"] = period,
            });

            Add("Later", 50, 2, week);
            Add("Sooner", 50, 1, week);
            Add("Away", 90, 1, 200001);
            Add("Developer", 99, 1, week, developer: true);
        });
        using var anna = new Traveller(world).Start();
        WendlowUserDataManager.Data.PlayerScore = 50;

        anna.Loop.Run(async () =>
        {
            // Only Away has more than her 50: Later and Sooner are equal, and the developer is
            // left out.
            Assert.Equal(1, await WendlowUserDataManager.GetPlayerRank(regional: false, TopListPeriodType.AllTime));
            // None of the records above names a region, so nobody is ahead of her there.
            Assert.Equal(0, await WendlowUserDataManager.GetPlayerRank(regional: true, TopListPeriodType.AllTime));
            // She has won nothing this week.
            Assert.Equal(2, await WendlowUserDataManager.GetPlayerRank(regional: false, TopListPeriodType.Weekly));
            // Skips Away, who leads with 90. Of the two with 50, Sooner has the smaller timestamp
            // and comes first, although Later was added before.
            var rows = await WendlowUserDataManager.GetRankedPlayers(regional: false, TopListPeriodType.AllTime, skip: 1, limit: 2);
            Assert.Equal(["Sooner", "Later"], rows!.Select(it => it.Username));
        });
    }

    /// <summary>
    /// Changes only the address after building, so the request keeps the key that an earlier answer
    /// may have set for Suitcase.
    /// </summary>
    static Task<OlvixApiHttpResponse<Suitcase>> Ask(SmallServer server)
    {
        var request = OlvixApi.BuildGetRequest<Suitcase>();
        request.Url = server.Address;
        return OlvixApi.SendRequest(request);
    }

    /// <summary>
    /// A type used only here, so that the id remembered for it does not mix with those of the
    /// game's own records.
    /// </summary>
    [Api("suitcases")]
    sealed record Suitcase(int Size);
}
