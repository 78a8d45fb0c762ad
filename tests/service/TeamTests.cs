/*
 * Checks the rules for teams, their chat, gifts, scores and news against a running service.
 * Club.Open gives a test its own team and named callers, through whom it sends requests, and the
 * results are read from the replies, the stored team or the whole set of documents. Refusals go
 * through AssertRefused, which also proves that nothing was written. Time is moved by the world's
 * clock offset, so limits of an hour or a day need no waiting. One test leaves the service out and
 * joins Teams, Chat, Gifts and AccountDeletion over a database in memory.
 */
using System.Text.Json.Nodes;
using Wendlow.Server;

namespace Tests.Service;

/// What the service lets each player do to a team, whatever her game sends.
public sealed class TeamTests
{
    /// <summary>
    /// Givers push their ids into this field of a request, and takers pull theirs from it on a
    /// reward.
    /// </summary>
    const string Collectables = "ReceivedTeamCollectables";

    /// <summary>
    /// The table test subtracts the entitled callers from this list and expects a refusal for the
    /// rest, so a role added here is tried against every row.
    /// </summary>
    static readonly string[] Everybody = ["leader", "admin", "member", "mate", "waiting", "stranger"];

    /// <summary>
    /// A row reads: verb, list, the player who is moved, and the callers who may do it. In the
    /// first, a leader or admin may let the waiting player in, but she may not do so herself.
    /// </summary>
    [Theory]
    [InlineData("push", "Players", "waiting", "leader admin")]
    [InlineData("push", "Players", "stranger", "")]
    [InlineData("push", "PendingPlayers", "stranger", "stranger")]
    [InlineData("push", "Admins", "member", "leader")]
    [InlineData("pull", "Players", "member", "leader admin member")]
    [InlineData("pull", "Players", "admin", "leader admin")]
    [InlineData("pull", "Players", "leader", "leader")]
    [InlineData("pull", "PendingPlayers", "waiting", "leader admin waiting")]
    [InlineData("pull", "Admins", "admin", "leader admin")]
    [InlineData("pull", "Admins", "leader", "leader")]
    public async Task A_list_is_changed_only_by_those_who_have_a_say(string verb, string list, string player, string allowed)
    {
        await using var club = await Club.Open();
        var entitled = allowed.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The refused callers can share one club because AssertRefused proves that it is unchanged
        // after each of them. An entitled caller does change the list, so each gets a fresh club
        // below; otherwise the second would find the player already moved and not count 1.
        foreach (var caller in Everybody.Except(entitled))
            await AssertRefused(club, () => club.Change(caller, verb, list, player));
        foreach (var caller in entitled)
        {
            await using var fresh = await Club.Open();
            Assert.Equal(1, Count(await fresh.Change(caller, verb, list, player)));
        }
    }

    [Fact]
    public async Task Strangers_read_nothing_private_and_nobody_speaks_for_another()
    {
        await using var club = await Club.Open();
        // The request and the gift must exist before the attempts, which use their ids; otherwise
        // a refusal could come merely from an unknown id.
        var request = IdOf(await club.Say("member", ChatKind.Request));
        var gift = IdOf(await club.Give("mate", "member"));
        // These are functions and not started tasks, so that nothing is sent before AssertRefused
        // has taken its picture of the documents. They run one after another on the same club.
        Func<Task<JsonNode>>[] attempts =
        [
            () => club.Chat("stranger"),
            () => club.Chat("waiting"),
            () => club.Say("waiting", ChatKind.Message, "Hello"),
            () => club.Say("stranger", ChatKind.LeftTeam),
            () => club.Say("mate", ChatKind.Message, "I resign", about: "leader"),
            () => club.Say("mate", ChatKind.Kicked, about: "leader"),
            () => club.Say("mate", (ChatKind)9),
            () => club.Say("mate", ChatKind.TeamReward, """[{"ItemTypeName":"Dice","Amount":1001}]"""),
            () => club.Say("mate", ChatKind.TeamReward, """[{"ItemTypeName":"Gold bars","Amount":1}]"""),
            () => club.Post("mate", "delete", new { Type = "chat" }, request),
            () => club.Change("stranger", "push", Collectables, "stranger", request),
            () => club.Change("mate", "push", Collectables, "admin", request),
            () => club.Give("stranger", "member"),
            () => club.Give("stranger", "member", from: "admin"),
            () => club.Give("member", "mate"),
            () => club.Gifts("mate", of: "member"),
            () => club.Post("mate", "life-claim", new { }, gift),
            () => club.Raise("stranger", 5),
            () => club.Post("waiting", "teams", new { Name = "Mine now" }, club.Id),
            () => club.Post("leader", "teams", new { Name = "No" }, club.Id),
            () => club.Post("waiting", "teams", new { Name = "Wolves", Description = "We wait", Players = club.Ids("waiting") }),
            () => club.Post("mate", "teams", new { Name = "Wolves", Description = "In her name", Players = club.Ids("stranger") }),
            () => club.Post("leader", "player-data", new { TeamId = (string?)null }, club["member"].Player),
        ];
        foreach (var attempt in attempts)
            await AssertRefused(club, attempt);
        // This stands outside the table because the reply has another shape: `data` is false here,
        // where a refusal has null.
        Assert.False((bool)(await club.Post("leader", "delete", new { Type = "teams" }, club.Id))["data"]!);
    }

    [Fact]
    public async Task Only_an_admin_clears_the_team_of_somebody_who_was_declined()
    {
        await using var club = await Club.Open();
        // Declining her takes her off the waiting list but is a separate call from clearing the
        // TeamId in her own document, which somebody else must be allowed to write.
        await club.Change("admin", "pull", "PendingPlayers", "waiting");
        var her = club["waiting"].Player;
        await AssertRefused(club, () => club.Post("mate", "player-data", new { TeamId = (string?)null }, her));
        // The admin's right covers TeamId alone: with PlayerScore beside it the whole call is
        // refused, and the valid field is not written either.
        await AssertRefused(club, () => club.Post("admin", "player-data", new { TeamId = (string?)null, PlayerScore = 0 }, her));
        await club.Post("admin", "player-data", new { TeamId = (string?)null }, her);
        Assert.Null((await club["waiting"].Get("player-data", her))["data"]!["TeamId"]);
    }

    [Fact]
    public async Task A_game_or_a_document_that_knows_of_no_team_parts_nobody_from_hers()
    {
        await using var club = await Club.Open();
        var her = club["member"];
        async Task<string?> Team() => (string?)(await her.Get("player-data", her.Player))["data"]!["TeamId"];
        // The null in her save must not be taken for leaving, which goes through a pull from
        // Players.
        await her.Save("""{"TeamId":null,"PlayerScore":100}""");
        Assert.Equal(club.Id, await Team());

        var older = club.World.Documents.Get("player", her.Player)!;
        // This writes past the service, straight into the stored document. The reply must still
        // name the team, so it cannot rest on this field alone.
        older["TeamId"] = null;
        club.World.Documents.Put("player", her.Player, older);
        Assert.Equal(club.Id, await Team());
    }

    [Fact]
    public async Task Two_saves_at_once_keep_both_entries_and_only_the_leaders_settings()
    {
        await using var club = await Club.Open();
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        // Stamps are Unix seconds. The entry "too old" lies 90,000 seconds back, which is 25
        // hours, and is missing from the expected log.
        object Entry(string name, long stamp) =>
            new { Type = 3, PlayerName = name, Payload = new { PayloadType = "City", CityName = "Rome" }, TimeStamp = stamp };
        // The two posts overlap on purpose: if each wrote back the team it had read, one of the
        // two log entries would be lost.
        await Task.WhenAll(
            club.Post("leader", "teams", new { Name = "Wolves", TeamLogEntries = new[] { Entry("leader", now - 5), Entry("too old", now - 90_000) } }, club.Id),
            club.Post("admin", "teams", new { Name = "Geese", Score = 9, Players = club.Ids(), TeamLogEntries = new[] { Entry("admin", now) } }, club.Id));
        // The same entry with the same stamp is sent again and must not appear twice.
        await club.Post("admin", "teams", new { TeamLogEntries = new[] { Entry("admin", now) } }, club.Id);
        // Nobody writes news in another's name.
        await club.Post("mate", "teams", new { TeamLogEntries = new[] { Entry("leader", now) } }, club.Id);

        var team = (await club.Team())!;
        // The third name is "mate" although her entry said "leader": the entry is kept, but under
        // the name of the caller.
        Assert.Equal(["leader", "admin", "mate"], team.TeamLogEntries.Select(it => it.PlayerName));
        // Nothing of the admin's name, score of 9 or list of players has been taken over,
        // whichever of the two posts came first.
        Assert.Equal(("Wolves", 4, 100), (team.Name, team.Members, team.Score));
    }

    [Fact]
    public async Task A_tour_stands_in_the_log_once()
    {
        await using var club = await Club.Open();
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        object Tour(string name, long stamp) =>
            new { Type = 5, PlayerName = "mate", Payload = new { PayloadType = "Landmark", CityName = "Rome", LandmarkName = name }, TimeStamp = stamp };
        await club.Post("mate", "teams", new { TeamLogEntries = new[] { Tour("Pantheon", now - 60), Tour("Colosseum", now - 50) } }, club.Id);
        // Only the stamp differs from the first Pantheon entry. It still counts as the same tour,
        // and the older entry keeps its place before the Colosseum.
        await club.Post("mate", "teams", new { TeamLogEntries = new[] { Tour("Pantheon", now) } }, club.Id);
        Assert.Equal(["Pantheon", "Colosseum"], (await club.Team())!.TeamLogEntries.Select(it => it.Payload!.LandmarkName));
    }

    [Fact]
    public async Task Who_leaves_takes_her_points_and_the_last_one_takes_the_team()
    {
        await using var club = await Club.Open();
        await club.Raise("admin", 300);
        await club.Change("admin", "pull", "Players", "admin");
        await club.Change("leader", "pull", "Players", "leader");
        // She is out already and her 100 points went with her. The call is answered with success
        // but takes nothing more, or the score below would be 100 and not 200.
        Assert.True((bool)(await club.Raise("leader", -100))["success"]!);
        var other = await club.Post("stranger", "teams", new { Name = "Owls", Description = "By night", Players = club.Ids("stranger") });
        // The farewell is accepted only in the team she has left, and only once, so a second team
        // is founded to try the wrong one.
        await AssertRefused(club, () => club.Say("leader", ChatKind.LeftTeam, team: (string)other["data"]!["id"]!));
        Assert.True((bool)(await club.Say("leader", ChatKind.LeftTeam))["success"]!);
        await AssertRefused(club, () => club.Say("leader", ChatKind.LeftTeam));
        var team = (await club.Team())!;
        // Both who could run the team are gone, so one of the two remaining players has become its
        // admin.
        Assert.Equal(club.Ids("member"), team.Admins);
        // The team had the 100 points of its founder and won 300. Each of the two who left took the 100 of her own document.
        Assert.Equal((200, 300), (team.Score, team.WeeklyScore));

        // The last two leave at the same moment. Whichever is handled last must find the team
        // empty and remove it, together with its chat.
        await Task.WhenAll(club.Change("member", "pull", "Players", "member"), club.Change("mate", "pull", "Players", "mate"));
        Assert.Null(await club.Team());
        Assert.DoesNotContain("message_type", club.Everything());
        // The same founding is refused to her in another test while the club stands. That it
        // succeeds now shows that the removed team no longer blocks it.
        var founded = await club.Post("waiting", "teams", new { Name = "Wolves", Description = "At last", Players = club.Ids("waiting") });
        Assert.True((bool)founded["success"]!);
    }

    [Fact]
    public async Task Nobody_takes_more_points_along_than_she_has_brought()
    {
        await using var club = await Club.Open();
        await club.Raise("member", 40);
        // Her own document now claims two thousand million points, but she brought 40. The team
        // goes from 100 to 140 and back to 100.
        await club["member"].Save("""{"PlayerScore":2000000000}""");
        await club.Change("member", "pull", "Players", "member");
        Assert.Equal(100, (await club.Team())!.Score);
    }

    [Fact]
    public async Task A_newcomer_takes_only_what_the_admin_has_brought_for_her()
    {
        await using var club = await Club.Open();
        await club.Change("leader", "push", "Players", "waiting");
        // The points are raised by the leader on behalf of the newcomer, and must be booked to the
        // newcomer and not to the leader.
        await club.Raise("leader", 30, of: "waiting");
        await club.Raise("leader", 50);
        await AssertRefused(club, () => club.Raise("mate", 20, of: "waiting"));
        await club["waiting"].Save("""{"PlayerScore":100000}""");
        await club.Change("waiting", "pull", "Players", "waiting");
        await AssertRefused(club, () => club.Raise("leader", 30, of: "waiting"));
        // The sum is 100 + 30 + 50 = 180, less the 30 booked to her. Neither her saved 100,000 nor
        // the leader's own 50 leave with her, and the refused calls count nothing.
        Assert.Equal(150, (await club.Team())!.Score);
    }

    [Fact]
    public async Task Who_leaves_takes_none_of_the_points_that_another_journey_of_her_machine_has_brought()
    {
        await using var club = await Club.Open();
        // The team must be public for the second player to push herself into Players below, which
        // is otherwise left to leader and admin.
        await club.Post("leader", "teams", new { Public = true }, club.Id);
        // The same key as the member's, but another player: one machine with two players in one
        // team.
        var second = await club.World.Caller(World.KeyOf("member")).Start();
        await second.Save("""{"Username":"second","PlayerScore":100}""");
        await second.Post("push", $$"""{"PushType":"teams","PushField":"Players","PushValues":["{{second.Player}}"]}""", club.Id);
        await second.Post("inc", $$"""{"Type":"teams","Criterias":{"_id":"{{club.Id}}"},"Incs":{"Score":40},"PlayerId":"{{second.Player}}","After":0}""");
        await club.Change("member", "pull", "Players", "member");
        // The 40 belong to the second player, who stays. The member has brought nothing, so 100 +
        // 40 remain; booking points by machine would have let her take them.
        Assert.Equal(140, (await club.Team())!.Score);
    }

    [Fact]
    public async Task One_guest_with_many_players_leaves_others_room_in_a_team()
    {
        await using var club = await Club.Open();
        for (var i = 0; i < 8; i++)
        {
            var player = await club.World.Caller(World.KeyOf("stranger")).Start();
            await player.Post("push", $$"""{"PushType":"teams","PushField":"PendingPlayers","PushValues":["{{player.Player}}"]}""", club.Id);
        }
        // The 1 is the player who was waiting from the start. Of the eight asked for with one key
        // only six were added, and the test does not look at the replies to the other two.
        Assert.Equal(1 + 6, (await club.Team())!.PendingPlayers.Count);
    }

    [Fact]
    public async Task One_gift_answers_only_the_request_that_was_chosen()
    {
        await using var club = await Club.Open();
        var older = IdOf(await club.Say("member", ChatKind.Request));
        await club.Say("member", ChatKind.Request);
        await club.Give("mate", "member");
        // The gift itself names no request; this push does, and it picks the older one.
        await club.Change("mate", "push", Collectables, "mate", older);
        // The chat lists the newest first, so 0 is the later request and 1 the older one.
        Assert.Equal([0, 1], (await club.Chat("leader"))["data"]!.AsArray().Take(2).Select(it => it![Collectables]!.AsArray().Count));
    }

    [Fact]
    public async Task The_week_is_closed_also_when_its_number_falls()
    {
        await using var club = await Club.Open();
        // The offset is the distance from the present to noon on Sunday, 4 January 2032, so the
        // clock reads that time.
        club.World.Clock.Offset = new DateTimeOffset(2032, 1, 4, 12, 0, 0, TimeSpan.Zero) - DateTimeOffset.UtcNow;
        await club.Raise("mate", 30);
        // The number joins the calendar year to the week. This Sunday still belongs to week 52,
        // and on Monday the number falls to 203201, so a rule that waits for a greater number
        // would never close the week.
        Assert.Equal(203252, (await club.Team())!.WeeklyPeriod);
        club.World.Clock.Offset += TimeSpan.FromDays(1);
        // The month's 30 points stay, because both days lie in January.
        var team = (await club.Team())!;
        // The year begins with week 1 again. Last week's 30 points are 7.5 for each of the four members.
        Assert.Equal((203201, 0, 30, 7.5f, 30), (team.WeeklyPeriod, team.WeeklyScore, team.LastWeeklyScore, team.LastWeeklyShare, team.MonthlyScore));
    }

    [Fact]
    public async Task A_repeated_call_counts_once()
    {
        await using var club = await Club.Open();
        await club.Raise("mate", 7);
        club.World.Clock.Offset += TimeSpan.FromSeconds(2);
        // Signed for the same second, the call is the same.
        club["mate"].Seconds--;
        await club.Raise("mate", 7);
        // Counted twice, the score would be 114. The service's clock has moved on by then, so the
        // repetition is known by the call and not by the time of its arrival.
        Assert.Equal(107, (await club.Team())!.Score);
    }

    [Fact]
    public async Task A_gift_is_sent_once_and_claimed_once_whichever_call_comes_first()
    {
        await using var club = await Club.Open();
        var request = IdOf(await club.Say("member", ChatKind.Request));
        // The mate sends the gift first and then marks the request, the admin the other way round.
        // Both orders must give one gift and one mark each.
        var gift = IdOf(await club.Give("mate", "member"));
        await club.Change("mate", "push", Collectables, "mate", request);
        await club.Change("admin", "push", Collectables, "admin", request);
        await club.Give("admin", "member");
        await AssertRefused(club, () => club.Give("mate", "member"));
        // The member may not answer her own request. This is no refusal but an accepted call that
        // changes nothing.
        Assert.Equal(0, Count(await club.Change("member", "push", Collectables, "member", request)));

        Assert.Equal(club.Ids("mate", "admin"), (await club.Chat("leader"))["data"]![0]![Collectables]!.AsArray().Select(it => (string)it!));
        var waiting = (await club.Gifts("member"))["data"]!.AsArray();
        Assert.Equal(["admin 2;5", "mate 2;5"], waiting.Select(it => $"{it!["PlayerName"]} {it["Player"]!["Avatar"]}").Order());
        // Two claims of one gift overlap, and exactly one may report true, or the gift would be
        // paid twice.
        var claims = await Task.WhenAll(club.Post("member", "life-claim", new { }, gift), club.Post("member", "life-claim", new { }, gift));
        Assert.Single(claims, it => (bool)it["data"]!);

        // After 25 hours the request is gone from the chat, so a gift for it fails as well.
        club.World.Clock.Offset += TimeSpan.FromHours(25);
        Assert.False((bool)(await club.Give("leader", "member"))["success"]!);
        Assert.DoesNotContain(request, (await club.Chat("leader")).ToJsonString());
    }

    [Fact]
    public async Task A_pass_is_shared_once_an_hour_beside_other_rewards()
    {
        await using var club = await Club.Open();
        // The reward of dice comes first to show that it does not use up the hour of the pass.
        await club.Say("mate", ChatKind.TeamReward, """[{"ItemTypeName":"Dice","Amount":2}]""");
        Assert.True((bool)(await club.Say("mate", ChatKind.PassReward))["success"]!);
        // The limit is tried from both sides: refused after 59 minutes, allowed after 61.
        club.World.Clock.Offset += TimeSpan.FromMinutes(59);
        Assert.False((bool)(await club.Say("mate", ChatKind.PassReward))["success"]!);
        club.World.Clock.Offset += TimeSpan.FromMinutes(2);
        Assert.True((bool)(await club.Say("mate", ChatKind.PassReward))["success"]!);
    }

    [Fact]
    public async Task A_reward_is_taken_once_and_given_once_an_hour()
    {
        await using var club = await Club.Open();
        const string Lines = """[{"ItemTypeName":"Dice","Amount":5}]""";
        var reward = IdOf(await club.Say("mate", ChatKind.TeamReward, Lines));
        Assert.Equal(1, Count(await club.Change("member", "pull", Collectables, "member", reward)));
        await AssertRefused(club, () => club.Change("member", "pull", Collectables, "member", reward));
        // Pushing herself back into the list after taking would let her take again, so it must
        // change nothing.
        Assert.Equal(0, Count(await club.Change("member", "push", Collectables, "member", reward)));
        // Deleting the reward must not free its giver to hand out another within the hour.
        await club.Post("mate", "delete", new { Type = "chat" }, reward);
        await AssertRefused(club, () => club.Say("mate", ChatKind.TeamReward, Lines));
    }

    [Fact]
    public async Task Chatter_and_requests_without_end_cost_nobody_her_reward()
    {
        await using var club = await Club.Open();
        var reward = IdOf(await club.Say("mate", ChatKind.TeamReward, """[{"ItemTypeName":"Dice","Amount":5}]"""));
        await club.Say("mate", ChatKind.Message, "Hello");
        // The admin sends 200 messages and then 20 requests, all of them newer than the reward and
        // the greeting.
        for (var line = 0; line < 220; line++)
            await club.Say("admin", line < 200 ? ChatKind.Message : ChatKind.Request, "a");

        var newest = (await club.Post("member", "chat-list", new { Match = new { team_id = "$id " + club.Id }, Limit = 100 }))["data"]!.AsArray();
        // The page holds the 100 newest lines and, as one more at its end, the old reward, which
        // the limit alone would have cut off.
        Assert.Equal((101, reward), (newest.Count, (string?)newest[^1]!["_id"]));
        Assert.Equal(1, Count(await club.Change("member", "pull", Collectables, "member", reward)));
        Assert.Contains("Hello", (await club.Chat("member")).ToJsonString());
        // Of the 20 requests 8 are left.
        Assert.Equal(8, (await club.Chat("member"))["data"]!.AsArray().Count(it => (int)it!["message_type"]! == (int)ChatKind.Request));
    }

    [Fact]
    public void Seats_answers_and_lines_have_an_end_and_a_deleted_player_leaves_nothing()
    {
        using var documents = new Documents(":memory:");
        var now = DateTimeOffset.UtcNow;
        var teams = new Teams(documents) { Seats = 7 };
        var chat = new Chat(documents);
        var gifts = new Gifts(documents, teams, chat);
        var players = Enumerable.Range(0, 8).Select(i => $"p{i}").ToList();
        players.ForEach(it => documents.Put("player", it, []));
        var team = new Team();
        teams.Found(team, "p0", now);
        // Count does the work here: it calls Admit for all eight. The founder p0 holds one of the
        // 7 seats, so p1 to p6 get in and p7 finds none.
        Assert.Equal(6, players.Count(it => teams.Admit(team, it)));
        for (var line = 1; line <= 205; line++)
            chat.Post(team, "p1", ChatKind.Message, $"{line}", now);
        // Of 205 lines the last 200 stay, 6 to 205, the newest first.
        Assert.Equal(Enumerable.Range(6, 200).Reverse().Select(it => $"{it}"), chat.Page(team.Id, now).Select(it => it.Text));
        chat.Post(team, "p0", ChatKind.Request, "", now);
        // All eight try to give to p0, and five gifts are accepted.
        Assert.Equal(5, players.Count(it => gifts.Send(it, "p0", now) != null));

        // Delete is given a player and a device, so the document that ties the two together is put
        // in by hand first.
        documents.Put(Accounts.Installations, "i", new() { ["Player"] = "p1", ["DeviceId"] = "d", ["Machine"] = "m" });
        Assert.True(new AccountDeletion(documents, TimeProvider.System).Delete("p1", "d"));
        // With p1 gone, 7 members become 6 and 5 gifts become 4. All 200 messages were hers, so
        // only the request of p0 is left in the chat.
        Assert.Equal((6, 1, 4), (teams.Get(team.Id)!.Members, chat.Page(team.Id, now).Count, gifts.WaitingFor("p0").Count));
    }

    /// <summary>
    /// A refusal has null for `data`, so this throws instead of returning 0. A 0 therefore means
    /// that the call was accepted and changed nothing.
    /// </summary>
    static int Count(JsonNode reply) => (int)reply["data"]!["UpdateCount"]!;

    static string IdOf(JsonNode reply) => (string)reply["data"]!["id"]!;

    /// <summary>
    /// Compares all documents before and after the attempt, so nothing else may write to the club
    /// meanwhile. The pattern fixes the whole reply, which leaves the service only code 4 or 5.
    /// </summary>
    static async Task AssertRefused(Club club, Func<Task<JsonNode>> attempt)
    {
        var before = club.Everything();
        var reply = await attempt();
        Assert.Matches("""^{"success":false,"code":[45],"id":null,"data":null}$""", reply.ToJsonString());
        Assert.Equal(before, club.Everything());
    }
}
