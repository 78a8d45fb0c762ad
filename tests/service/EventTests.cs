/*
 * Plays several players against one world whose clock is set to chosen moments, and checks groups,
 * scores and refusals. xUnit makes a new instance for each test, and InitializeAsync gives it a
 * fresh world on that Wednesday with two started players. Tests act through the pvp calls, which
 * Join, Score, Done and Row wrap; GoTo moves the clock between them. Found and Stored pass the
 * service by and open the database themselves, to prepare teams and to compare what is stored.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Service;

/// How the service groups the players of an event and counts their points.
public sealed class EventTests : IAsyncLifetime
{
    /// A moment at which the league, the race and the team race run.
    static readonly DateTimeOffset Wednesday = new(2027, 3, 3, 10, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// An event's id depends on its start, so these must match the calendar exactly. Counted back
    /// from Wednesday 10:00 UTC, the race began at 08:00 that day, the league on Monday at 00:00
    /// and the team race on Monday at 08:00.
    /// </summary>
    static readonly long Race = IdOf("RaceEventContent", Wednesday.AddHours(-2));
    static readonly long League = IdOf("LeagueEventContent", Wednesday.AddHours(-58));
    static readonly long TeamRace = IdOf("TeamRaceEventContent", Wednesday.AddHours(-50));

    World _world = null!;
    Caller _me = null!, _anna = null!;

    public async Task InitializeAsync()
    {
        _world = await World.Start();
        // The clock is set before the players start, so that none of their calls falls outside the
        // time of the events.
        GoTo(Wednesday);
        _me = await _world.Caller().Start();
        _anna = await _world.Caller(World.GuestKey).Start();
    }

    public async Task DisposeAsync() => await _world.DisposeAsync();

    [Fact]
    public async Task Two_players_meet_in_a_race_and_see_each_other_as_their_documents_say()
    {
        var group = await Join(_me, Race);
        Assert.Equal(group, await Join(_anna, Race));
        await _anna.Save("""{"Username":"Anna","CountryCode":"SE","FacebookId":"secret"}""");
        await Score(_anna, group, 7);
        await Score(_me, group, 3);
        // Ten points off a score of 3 must end at 0 and not at -7, as the last line of the test
        // checks.
        await Score(_me, group, -10);

        var anna = (await Row(_me, group, _anna.Player))!;
        Assert.Equal((7, "Anna", "SE"), ((int)anna["Score"]!, (string?)anna["Username"], (string?)anna["CountryCode"]));
        // The row takes name and country from the player's document, but the rest of it must not
        // reach other players.
        Assert.DoesNotContain("secret", anna.ToJsonString());
        // Score sends Updated = 1, so a value near Wednesday shows that the service sets the time
        // by its own clock. The ten minutes leave room for the time the test takes.
        Assert.InRange((long)anna["Updated"]! - Wednesday.ToUnixTimeSeconds(), 0, 600);
        Assert.Equal(0, await ScoreOf(_me, group));
    }

    [Fact]
    public async Task Points_beyond_the_goal_of_a_race_cost_nobody_her_place()
    {
        var group = await Join(_me, Race);
        await Join(_anna, Race);
        // These 25 points reach the goal. The point that follows is compared by the whole row, so
        // neither the score nor the time of the last change may move.
        await Score(_anna, group, 25);
        var before = (await Row(_me, group, _anna.Player))!.ToJsonString();
        // Without this step a rewritten time could equal the old one, and the change would go
        // unseen.
        GoTo(Wednesday.AddMinutes(5));
        await Score(_anna, group, 1);
        Assert.Equal(before, (await Row(_me, group, _anna.Player))!.ToJsonString());
    }

    [Fact]
    public async Task A_second_join_at_once_gives_the_same_group_and_a_later_one_new_faces_unless_she_would_lose_her_season()
    {
        var season = await Join(_me, League);
        await Score(_me, season, 4);
        var first = await Join(_me, Race);
        await Join(_anna, Race);
        Assert.Equal(first, await Join(_me, Race));
        // Half an hour later a new join to the race gives another group, and her row in the first
        // one is gone. The league, joined just as long ago, must return the same group with its 4
        // points.
        GoTo(Wednesday.AddMinutes(30));
        Assert.NotEqual(first, await Join(_me, Race));
        Assert.Null(await Row(_anna, first, _me.Player));
        Assert.Equal((season, 4), (await Join(_me, League), await ScoreOf(_me, season)));
    }

    [Fact]
    public async Task Levels_of_the_league_and_closed_groups_are_kept_apart()
    {
        Assert.NotEqual(await Join(_me, League, subId: 1), await Join(_anna, League, subId: 2));
        var race = await Join(_me, Race);
        Assert.True(await Done(_me, "pvp-close-group", new { GroupId = race }));
        // Asking for the closed group by its id does not open it, while the next line shows that
        // its member can still score.
        Assert.NotEqual(race, await Join(_anna, Race, custom: race));
        Assert.True(await Score(_me, race, 1));
    }

    [Fact]
    public async Task A_repeated_call_counts_once()
    {
        var group = await Join(_me, Race);
        await Score(_me, group, 4);
        // Send adds one to Seconds before it signs, so taking one off leads back to the second of
        // the first call. The clock has moved on meanwhile, and the repeat is still answered with
        // success, but the score stays 4 and does not become 8.
        _world.Clock.Offset += TimeSpan.FromSeconds(2);
        // Signed for the same second, the call is the same.
        _me.Seconds--;
        Assert.True(await Score(_me, group, 4));
        Assert.Equal(4, await ScoreOf(_me, group));
    }

    [Fact]
    public async Task Late_points_are_refused_and_results_outlast_a_restart_for_a_year()
    {
        // Thursday 20:00, 36 hours after the start of the race.
        var end = Wednesday.AddHours(34);
        var group = await Join(_me, Race);
        // One minute after the end, points of a member still count, but nobody can join any more
        // and the reply holds null.
        GoTo(end.AddMinutes(1));
        Assert.True(await Score(_me, group, 2));
        Assert.Null(await Join(_anna, Race));

        // Six minutes after the end both ways to change a score are refused. Leaving is answered
        // with success, yet the row must stay, because the result is read again below.
        GoTo(end.AddMinutes(6));
        Assert.False(await Score(_me, group, 5));
        Assert.False(await Done(_me, "pvp-set-scores", new { GroupId = group, PlayerId = _me.Player, Score = 25 }));
        Assert.True(await Done(_me, "pvp-leave", new { GroupId = group, PlayerId = _me.Player }));
        await _world.Stop();
        await _world.Run();
        // A new caller with the old installation stands for the same game after the restart.
        // ScoreOf looks for the row under the id that Start returns, so it also proves that the
        // player was found again.
        var again = _world.Caller();
        again.Installation = _me.Installation;
        Assert.Equal(2, await ScoreOf(await again.Start(), group));

        // More than a year later the row is gone, but claiming the old group must still be
        // answered with success.
        GoTo(end.AddDays(366));
        await Join(again, EventCalendar.AllCities);
        Assert.Null(await Row(again, group, _me.Player));
        Assert.True(await Done(again, "pvp-claimed", new { GroupId = group, PlayerId = _me.Player }));
    }

    [Fact]
    public async Task Members_bring_their_own_shares_to_the_one_group_of_their_team()
    {
        var team = Found(_me, _anna);
        var group = await Join(_me, TeamRace, team);
        GoTo(Wednesday.AddHours(1));
        // The team already has a group for this event, so the wish for another one is ignored.
        Assert.Equal(group, await Join(_anna, TeamRace, team, custom: "elsewhere"));
        // The team ends with 9 + 3 = 12, all of it from the first member. The second member's -5
        // stops at her own share of 0, and her huge plus and minus cancel out without touching the
        // 12.
        await Score(_me, group, 9, team);
        await Score(_anna, group, -5, team);
        // Nor does she take the others' points away by way of the largest number.
        await Score(_anna, group, int.MaxValue, team);
        await Score(_me, group, 3, team);
        await Score(_anna, group, -int.MaxValue, team);
        Assert.True(await Done(_anna, "pvp-claimed", new { GroupId = group, PlayerId = _anna.Player }));
        // The call is answered with success but must not set the team's score, which is still 12
        // below.
        Assert.True(await Done(_anna, "pvp-set-scores", new { GroupId = group, PlayerId = _anna.Player, Score = 99 }));

        var row = (await Row(_anna, group, team))!;
        Assert.Equal((12, 12, 0), ((int)row["Score"]!, (int)row["ScorerIds"]![_me.Player]!, (int)row["ScorerIds"]![_anna.Player]!));
        using var documents = new Documents(_world.Database);
        // The team's own document must name the group too, under the id of the event.
        Assert.Equal(group, new Teams(documents).Get(team)!.JoinedEventsGroups[TeamRace]);
    }

    [Fact]
    public async Task Teams_are_alone_at_a_far_place_and_see_the_others_in_the_whole_event()
    {
        var place = EventCalendar.IdOf(DestinationTurn.At(Wednesday));
        var ours = Found(_me);
        var theirs = Found(_anna);
        // The first team gets a group under the very name it asks for; the second asks for the
        // same name and must be given another.
        Assert.Equal("our-place", await Join(_me, place, ours, custom: "our-place"));
        Assert.NotEqual("our-place", await Join(_anna, place, theirs, custom: "our-place"));
        Assert.Null(await Row(_me, "our-place", theirs));
        // The other team is missing from the group's rows but present in those of the whole event.
        Assert.NotNull(await Row(_me, "our-place", theirs, "pvp-get-event-players", place));
    }

    [Fact]
    public async Task A_chest_holds_the_members_of_one_team_and_nobody_else()
    {
        // Friday 08:00, the start of the chest. Its id is also made from the team's id, so the
        // team must be founded first.
        var friday = Wednesday.AddHours(46);
        GoTo(friday);
        var mate = await _world.Caller().Start();
        var chest = IdOf("TeamChest", friday, Found(_me, mate));
        var group = await Join(_me, chest);
        await Score(_me, group, 6);
        GoTo(friday.AddHours(1));
        Assert.Equal((group, group), (await Join(mate, chest), await Join(_me, chest)));
        Assert.Equal(6, await ScoreOf(_me, group));
        // The outsider asks for the chest's group by its id. A refusal with null would pass here
        // as well as another group.
        Assert.NotEqual(group, await Join(_anna, chest, custom: group));
    }

    [Fact]
    public async Task A_guest_changes_nothing_of_the_scores_of_others()
    {
        var team = Found(_me);
        var race = await Join(_me, Race);
        var teamRace = await Join(_me, TeamRace, team);
        await Score(_me, race, 5);
        // All that is stored about groups and entries is kept as text, so that the comparison at
        // the end notices a change made by a call that was refused.
        var before = Stored();

        // Every call in the loop is made by one player but carries the id of the other, and even
        // reading the group is refused.
        var asMe = new { EventId = Race, GroupId = race, PlayerId = _me.Player, Score = 1 };
        foreach (var call in (string[])["join", "increase-dev", "set-scores", "claimed", "leave", "close-group", "update-player", "get-group"])
            Assert.False(await Done(_anna, "pvp-" + call, asMe), call);
        Assert.Null(await Join(_anna, TeamRace, team));
        Assert.Null(await Join(_anna, TeamRace));
        Assert.False(await Score(_anna, race, 1));
        Assert.False(await Score(_anna, teamRace, 1, team));
        // Naming a real member as the scorer does not help, since the caller herself is not in the
        // team.
        Assert.False(await Done(_anna, "pvp-increase-dev", new { GroupId = teamRace, PlayerId = team, ScorerId = _me.Player, Score = 1 }));
        Assert.False(await Done(_anna, "pvp-close-group", new { GroupId = teamRace }));
        Assert.Equal(before, Stored());
    }

    [Fact]
    public async Task A_deleted_player_leaves_no_row_and_no_name_in_her_team()
    {
        var team = Found(_me, _anna);
        await Join(_anna, Race);
        var group = await Join(_anna, TeamRace, team);
        await Score(_anna, group, 8, team);
        // The device must be "d", as Caller.Start sends it. The block closes this connection
        // before the world is asked again.
        using (var documents = new Documents(_world.Database))
            Assert.True(new AccountDeletion(documents, _world.Clock).Delete(_anna.Player, "d"));
        Assert.DoesNotContain(_anna.Player, Stored());
        // Her points stay with the team although her id is gone from the stored rows.
        Assert.True((int)(await Row(_me, group, team))!["Score"]! >= 8);
    }

    /// <summary>
    /// Single throws when no event or more than one has the name, so a renamed event fails at once.
    /// </summary>
    static long IdOf(string name, DateTimeOffset start, string? team = null) =>
        EventCalendar.IdOf(GameContent.Shipped.Events.Single(it => it.Name == name), start.ToUnixTimeSeconds(), team);

    static Task<JsonNode> Ask(Caller who, string call, object body) => who.Post(call, JsonSerializer.Serialize(body));

    static async Task<bool> Done(Caller who, string call, object body) => (bool)(await Ask(who, call, body))["success"]!;

    /// <summary>
    /// In team events the team's id takes the place of the player's. The result is null when the
    /// service refuses.
    /// </summary>
    static async Task<string?> Join(Caller who, long id, string? team = null, int subId = 0, string? custom = null) =>
        (string?)(await Ask(who, "pvp-join", new { EventId = id, EventSubId = subId, PlayerId = team ?? who.Player, CustomGroupId = custom }))["data"];

    static Task<bool> Score(Caller who, string? group, int points, string? team = null) =>
        Done(who, "pvp-increase-dev", new { GroupId = group, PlayerId = team ?? who.Player, ScorerId = who.Player, Score = points, Updated = 1 });

    /// <summary>
    /// Gives null when the owner has no row and throws when she has two, so each lookup also checks
    /// that rows are not doubled.
    /// </summary>
    static async Task<JsonNode?> Row(Caller who, string? group, string owner, string call = "pvp-get-group", long id = 0) =>
        (await Ask(who, call, new { EventId = id, GroupId = group, PlayerId = who.Player }))["data"]!["Items"]!.AsArray()
        .SingleOrDefault(it => (string?)it!["PlayerId"] == owner);

    static async Task<int> ScoreOf(Caller who, string? group) => (int)(await Row(who, group, who.Player))!["Score"]!;

    /// <summary>
    /// Only the offset to real time is set, so the clock runs on from the given moment and does not
    /// stand still.
    /// </summary>
    void GoTo(DateTimeOffset time) => _world.Clock.Offset = time - DateTimeOffset.UtcNow;

    /// <summary>
    /// The team is written straight to the database and dated Wednesday, wherever the clock stands.
    /// </summary>
    string Found(Caller leader, Caller? member = null)
    {
        using var documents = new Documents(_world.Database);
        var teams = new Teams(documents);
        var team = new Team { Name = "Gulls" };
        documents.Together(() => teams.Found(team, leader.Player, Wednesday) && member != null && teams.Admit(team, member.Player));
        return team.Id;
    }

    string Stored()
    {
        using var documents = new Documents(_world.Database);
        return string.Concat(documents.Find(new(EventGroups.Groups)).Concat(documents.Find(new(EventGroups.Entries))));
    }
}
