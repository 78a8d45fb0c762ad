/*
 * Sends calls that are too large, too many or malformed and checks that they are refused, cut or
 * bounded while others are still served. Most tests start a world, some with documents put in
 * beforehand, act through callers, and then look at the reply, the stored documents or the last
 * line of world.Log. Excess builds the bad call that belongs to a reason, and the log line has to
 * end with that same reason. WhileSomebodyWrites runs a call while another thread is inside
 * Together, so a call that needs the same lock would hang.
 */
using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;
using Wendlow.Server;

namespace Tests.Service;

/// No caller can stop the service for the others.
public class LimitTests
{
    /// <summary>
    /// Joins pieces made from the indexes 0 to amount - 1 with commas, so the result fits between
    /// JSON brackets: three pieces of "{}" give {},{},{}. Inside the pattern below the commas count
    /// as characters too: 1500 pieces of two characters and 1499 commas make 4499.
    /// </summary>
    static string Many(int amount, Func<int, string> one) => string.Join(',', Enumerable.Range(0, amount).Select(one));

    static (string Endpoint, string Json) Excess(string reason) => reason switch
    {
        "characters in a pattern" => ("count", $$"""{"Type":"player","Match":{"Username":"$regex {{Many(1500, i => $"{(char)(0x400 + i)}|")}}"} }"""),
        "criteria" => ("find", $$"""{"Type":"player","Criterias":{ {{Many(20_000, i => $"\"f{i}\":1")}} } }"""),
        "projected fields" => ("chat-list", $$"""{"Match":{"team_id":"a"},"Projection":[{{Many(30_000, _ => "\"a\"")}}]}"""),
        "a projected field has no name" => ("life-list", """{"Projection":[null]}"""),
        "log entries" => ("teams", $$"""{"TeamLogEntries":[{{Many(18_000, _ => "{}")}}]}"""),
        "a log entry is empty" => ("teams", """{"TeamLogEntries":[null]}"""),
        "values to choose from" => ("find", $$"""{"Type":"player","OrCriterias":[{"Key":"_id","Values":[{{Many(32_000, _ => "\"\"")}}]}]}"""),
        "a choice is incomplete" => ("find", """{"Type":"player","OrCriterias":[{"Key":"_id"}]}"""),
        "Limit is of the wrong kind" => ("find", """{"Type":"player","Limit":"all"}"""),
        "bytes in a call" => ("player-data", $$"""{"Notes":"{{new string('a', 2 << 20)}}"}"""),
        "bytes in UserProfileData" => ("player-data", $$"""{"UserProfileData":{"EquippedSouvenirs":[{{Many(3000, _ => "\"a\"")}}]} }"""),
        "it cannot be read" => ("teams", """{"Name":"\ud800"}"""),
        "AppleId is no text" => ("player-data", """{"AppleId":7}"""),
        _ => ("player-data", """{"PlayerScore":1e300}"""),
    };

    [Theory]
    [InlineData("characters in a pattern")]
    [InlineData("criteria")]
    [InlineData("projected fields")]
    [InlineData("a projected field has no name")]
    [InlineData("log entries")]
    [InlineData("a log entry is empty")]
    [InlineData("values to choose from")]
    [InlineData("a choice is incomplete")]
    [InlineData("Limit is of the wrong kind")]
    [InlineData("bytes in a call")]
    [InlineData("bytes in UserProfileData")]
    [InlineData("it cannot be read")]
    [InlineData("AppleId is no text")]
    [InlineData("PlayerScore is no whole number")]
    public async Task What_is_too_much_or_makes_no_sense_is_refused_by_name_without_the_lock(string reason)
    {
        await using var world = await World.Start();
        var guest = await world.Caller(World.GuestKey).Start();
        var (endpoint, json) = Excess(reason);

        // The reply can only arrive if the call is refused before it asks for the lock, which is
        // held until the reply is there.
        var reply = await WhileSomebodyWrites(world, () => guest.Post(endpoint, json, guest.Player));

        Assert.Equal("""{"success":false,"code":2,"id":null,"data":null}""", reply.ToJsonString());
        // The caller gets the bare code 2 for each reason, so the log alone tells which check
        // refused the call.
        Assert.EndsWith(reason, world.Log[^1]);
    }

    [Fact]
    public async Task Whoever_sends_far_too_much_is_answered_but_heard_out_slowly()
    {
        await using var world = await World.Start();
        var stranger = world.Caller(new string('f', 40));
        var call = stranger.Envelope.Headers(HttpMethod.Post, "player-data", "", "", 0, new byte[16]);
        // 64 MiB under a key this world does not know. The body is built before the watch starts,
        // so that the time measured is that of the call.
        call.Content = new ByteArrayContent(new byte[64 << 20]);
        var watch = Stopwatch.StartNew();
        var (body, encrypted) = await stranger.Answer(call);
        Assert.False((bool)stranger.Envelope.Open(body, encrypted, [])["success"]!);
        Assert.True(watch.ElapsedMilliseconds > 100);
    }

    [Fact]
    public async Task Reading_waits_for_nobody_and_sees_nothing_half_done()
    {
        await using var world = await World.Start();
        var caller = await world.Caller().Start();
        // The player is deleted inside the unfinished write, and the reader must still find the
        // document as it was before.
        var reply = await WhileSomebodyWrites(world, () => caller.Get("player-data", caller.Player), () => world.Documents.Delete("player", caller.Player));
        Assert.Equal(caller.Player, (string?)reply["data"]!["_id"]);
    }

    [Fact]
    public async Task A_search_that_outlasts_its_time_is_broken_off()
    {
        await using var world = await World.Start(it => Enumerable.Range(0, 2000).ToList().ForEach(i => it.Put("teams", $"{i}", [])));
        // None of the 2000 teams has a Name, so the same search finds nothing when it may run to
        // its end. A limit of minus one second has passed before the search begins, which makes
        // the refusal independent of how fast the machine is.
        Search Within(TimeSpan? limit)
        {
            var search = new Search("teams") { TimeLimit = limit };
            search.Has("Name");
            return search;
        }

        Assert.Contains("too long", Assert.Throws<Refusal>(() => world.Documents.Count(Within(TimeSpan.FromSeconds(-1)))).Message);
        Assert.Equal(0, world.Documents.Count(Within(null)));
    }

    [Fact]
    public async Task A_document_stops_growing_and_its_public_texts_are_cut()
    {
        await using var world = await World.Start();
        var caller = await world.Caller().Start();
        var text = new string('a', 100_000);

        // Saves add up in one document. A and B bring it to a little over 200,000 characters,
        // which is accepted; C would take it beyond 300,000 and is refused.
        Assert.True((bool)(await caller.Save($$"""{"A":"{{text}}","UserProfileData":{"FavouriteSouvenir":"\n{{text}}"} }"""))["success"]!);
        Assert.True((bool)(await caller.Save($$"""{"B":"{{text}}"}"""))["success"]!);
        Assert.False((bool)(await caller.Save($$"""{"C":"{{text}}"}"""))["success"]!);

        var stored = world.Documents.Get("player", caller.Player)!;
        // A hundred letters, although the text was sent with a line break in front: the break goes
        // before the cut, otherwise 99 would be left.
        Assert.Equal(text[..100], (string?)stored["UserProfileData"]!["FavouriteSouvenir"]);
        Assert.Null(stored["C"]);
    }

    [Theory]
    [InlineData("player")]
    [InlineData("teams")]
    public async Task Long_histories_of_others_keep_no_list_from_anybody(string type)
    {
        // Fifty histories of 100,000 characters make five million in all, yet the list has to come
        // back with its fifty entries.
        var history = new string('a', 100_000);
        await using var world = await World.Start(documents =>
        {
            for (var i = 0; i < 50; i++)
            {
                documents.Put("player", $"{i}", new() { ["Username"] = $"{i}", ["DailyStreakData"] = new JsonObject { ["Days"] = history } });
                documents.Put("teams", $"{i}", new() { ["Name"] = $"{i}", ["TeamLogEntries"] = new JsonArray(new JsonObject { ["PlayerName"] = history }) });
            }
        });
        var caller = await world.Caller().Start();
        var list = await caller.Post("find", $$"""{"Type":"{{type}}","Limit":50}""");
        Assert.Equal(50, list["data"]!["Items"]!.AsArray().Count);
    }

    [Fact]
    public async Task The_documents_of_a_guest_stop_growing_together()
    {
        // Put writes past the limits of the service. The four players hold four million characters
        // and are tied to one machine, which has to be the one of World.GuestKey for them to
        // count.
        await using var world = await World.Start(documents =>
        {
            foreach (var player in (string[])["a", "b", "c", "d"])
            {
                documents.Put(Accounts.Players, player, new() { ["A"] = new string('a', 1_000_000) });
                documents.Put(Accounts.Installations, player, new() { ["Machine"] = "anna", ["Player"] = player });
            }
        });
        var guest = await world.Caller(World.GuestKey).Start();
        Assert.True((bool)(await guest.Save("""{"A":"a"}"""))["success"]!);
        // A single document may hold this much, as the test of one growing document shows. It is
        // the sum over the guest's players that refuses it.
        Assert.False((bool)(await guest.Save($$"""{"A":"{{new string('a', 200_000)}}"}"""))["success"]!);
    }

    [Theory]
    [InlineData(1, 2, 5, "raids of this machine are enough for this player")]
    [InlineData(1, 99, 0, "no such local")]
    [InlineData(-5, 2, 0, "no such city")]
    public async Task Few_of_two_hundred_raids_are_stored(int city, int local, int stored, string reason)
    {
        await using var world = await World.Start();
        var victim = await world.Caller().Start();
        await victim.Save("""{"PlayerScore":50}""");
        var raiders = new[] { await world.Caller(World.GuestKey).Start(), await world.Caller(World.GuestKey).Start() };
        // Two players of one guest take turns, and five raids are stored between them, not five
        // each. Mind the order: the test data give city before local, the Attack takes local
        // before city.
        for (var i = 0; i < 200; i++)
            await raiders[i % 2].Post("attacks", JsonSerializer.Serialize(new RaidApi.Attack(raiders[i % 2].Player, victim.Player, local, city, 1)));
        Assert.Equal(stored, RaidApi.Waiting(world.Documents, victim.Player));
        Assert.EndsWith(reason, world.Log[^1]);
    }

    [Fact]
    public async Task Who_leaves_her_journeys_behind_gets_no_more_raids_and_no_more_games()
    {
        await using var world = await World.Start();
        var victim = await world.Caller().Start();
        await victim.Save("""{"PlayerScore":50}""");
        var home = await world.Caller(World.GuestKey).Start();
        await home.Save("""{"FacebookId":"home"}""");
        // Each round makes a new player who raids once and then connects to the Facebook id of
        // home. Neither that change nor the deletion of home may make room for more raids: five
        // stay stored.
        for (var i = 0; i < 98; i++)
        {
            var game = await world.Caller(World.GuestKey).Start();
            await game.Post("attacks", JsonSerializer.Serialize(new RaidApi.Attack(game.Player, victim.Player, 2, 1, 1)));
            await game.Post("connect-to-fb-cloud", """{"FacebookId":"home","PlayerKey":""}""", game.Installation);
        }
        Assert.True(new AccountDeletion(world.Documents, world.Clock).Delete(home.Player, "d"));
        Assert.Equal(5, RaidApi.Waiting(world.Documents, victim.Player));

        // Home and the 98 rounds make 99 installations. This start is the hundredth and succeeds;
        // the next one throws.
        await world.Caller(World.GuestKey).Start();
        await Assert.ThrowsAnyAsync<Exception>(() => world.Caller(World.GuestKey).Start());
        Assert.EndsWith("installations of a guest", world.Log[^1]);
    }

    [Fact]
    public async Task A_guest_raids_only_so_many_before_they_have_seen_it()
    {
        await using var world = await World.Start(documents =>
        {
            for (var i = 0; i < 202; i++)
                documents.Put(Accounts.Players, $"{i}", new() { ["PlayerScore"] = 50 });
        });
        var home = await world.Caller(World.GuestKey).Start();
        await home.Save("""{"FacebookId":"home"}""");
        // The inner loop moves i on, so there are two rounds: one player raids 0 to 100, the next
        // 101 to 201. Nobody is raided twice, which keeps the limit per victim out of play. Of the
        // 202 raids the last two are refused, so the 200 are counted for the guest and not for
        // each of her players.
        for (var i = 0; i < 202;)
        {
            var game = await world.Caller(World.GuestKey).Start();
            for (var end = i + 101; i < end; i++)
                await game.Post("attacks", JsonSerializer.Serialize(new RaidApi.Attack(game.Player, $"{i}", 2, 1, 1)));
            await game.Post("connect-to-fb-cloud", """{"FacebookId":"home","PlayerKey":""}""", game.Installation);
        }
        Assert.Equal(200, world.Documents.Count(new(RaidApi.Raids)));
        Assert.EndsWith("200 raids of this guest wait", world.Log[^1]);
    }

    [Fact]
    public void Of_what_anybody_can_add_the_oldest_goes()
    {
        using var documents = new Documents(":memory:");
        documents.Put("others", "0", []);
        // Traced with three kept: a pushes out the first d, then the new d pushes out c, leaving
        // b, a and d. The ids run backwards so that order by id cannot pass for order by age.
        foreach (var id in (string[])["d", "c", "b", "a", "d"])
        {
            documents.Put("letters", id, []);
            documents.KeepNewest("letters", 3);
        }
        Assert.Equal(["a", "b", "d"], documents.Find(new("letters")).Select(it => (string)it["_id"]!).Order());
        Assert.Equal(1, documents.Count(new("others")));
    }

    /// <summary>
    /// Holds the documents on a thread of its own, makes the change if there is one, and blocks
    /// until the call is answered. Task.Run moves the call to another thread; on this one it could
    /// pass as part of the write. A call that waits for the lock never returns, so a failure shows
    /// as a hanging test.
    /// </summary>
    static Task<JsonNode> WhileSomebodyWrites(World world, Func<Task<JsonNode>> call, Action? change = null) => Task.Factory.StartNew(
        () => world.Documents.Together(() =>
        {
            change?.Invoke();
            return Task.Run(call).Result;
        }), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
}
