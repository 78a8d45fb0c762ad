/*
 * Plays one new player against a started server with simulated others, and checks through her
 * game's requests alone that three days on the clock bring higher scores, neighbours on her board
 * and raids.
 */
using Wendlow.Server;

namespace Tests.Service;

public sealed class OthersOverTheWireTests
{
    [Fact]
    public async Task A_game_finds_a_ranking_that_moves_overnight_neighbours_on_its_board_and_raids_after_some_days()
    {
        await using var world = await World.Start(others: new(Seed: 7));
        var game = await world.Caller().Start();
        await game.Save("""{"Username":"Wanda","CountryCode":"SE","PlayerScore":900}""");
        var before = await Best();
        // The test moves nothing but the clock, so the requests that follow must find a world that
        // has caught up.
        world.Clock.Offset = TimeSpan.FromDays(3);
        Assert.True(await Best() > before);

        var group = (string)(await game.Post("pvp-join", $$"""{"EventId":{{EventCalendar.AllCities}},"PlayerId":"{{game.Player}}"}"""))["data"]!;
        var rows = await game.Post("pvp-get-group", $$"""{"GroupId":"{{group}}","PlayerId":"{{game.Player}}"}""");
        // Her own row and those of two neighbours.
        Assert.Equal(3, rows["data"]!["Items"]!.AsArray().Count);
        Assert.InRange((int)(await game.Post("count", $$$"""{"Type":"attacks","Match":{"PlayerId":"{{{game.Player}}}"}}"""))["data"]!, 1, 2);
        Assert.Empty(world.Log);

        async Task<int> Best()
        {
            var page = await game.Post("aggregate",
                """{"Type":"player","Match":{"useDevMode":false,"CountryCode":"SE"},"Sort":{"PlayerScore":-1},"Limit":50}""");
            // A full page both times makes the two sums comparable, as each adds up fifty scores.
            Assert.Equal(50, page["data"]!.AsArray().Count);
            return page["data"]!.AsArray().Sum(it => (int)it!["PlayerScore"]!);
        }
    }
}
