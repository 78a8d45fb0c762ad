/*
 * Checks the score and streak lists as the game receives them from a World that is filled with
 * three players and a team before Anna joins. Ranks count from zero: they say how many players are
 * ahead of her.
 */
using System.Text.Json.Nodes;
using Tests.Service;
using Wendlow;

namespace Tests.Backend;

/// The lists that players compare themselves in.
public class RankingTests
{
    [Fact]
    public async Task Rows_bring_their_team_and_streaks_have_a_ranking_of_their_own()
    {
        await using var world = await World.Start(documents =>
        {
            void Add(string name, int score, int streak, bool developer = false) => documents.Put("player", name, new()
            {
                ["Username"] = name,
                ["useDevMode"] = developer,
                ["PlayerScore"] = score,
                ["TeamId"] = "owls",
                ["DailyStreakData"] = new JsonObject { ["CurrentStreak"] = streak },
            });
            Add("Rich", 90, 3);
            Add("Faithful", 10, 40);
            // Would lead both lists, but developers are left out of them.
            Add("Developer", 99, 99, developer: true);
            // Faithful names this team too, but the team lists only Rich. That is why Faithful's
            // row comes without a team below.
            documents.Put("teams", "owls", new() { ["Name"] = "Owls", ["Avatar"] = 4, ["Players"] = new JsonArray("Rich") });
        });
        using var anna = new Traveller(world).Start();
        // The same streak as Rich has, so that a tie is tested.
        WendlowUserDataManager.GetDailyStreak()!.CurrentStreak = 3;

        anna.Loop.Run(async () =>
        {
            var rows = (await anna.Content.GetRankedPlayers(regional: false, TopListPeriodType.AllTime, skip: 0, limit: 2))!;
            Assert.Equal([("Rich", 4), ("Faithful", null)], rows.Select(it => (it.Username, it.Team?.Avatar)));
            Assert.Equal(2, await anna.Content.GetPlayerRank(regional: false, TopListPeriodType.AllTime));
            Assert.Equal([40, 3], (await anna.Content.GetStreakToplist(skip: 0, limit: 2))!.Select(it => it.DailyStreakData!.CurrentStreak));
            // Only Faithful's 40 is more than her 3; Rich's equal streak does not put him ahead.
            Assert.Equal(1, await anna.Content.GetPlayerStreakRank());
        });
    }
}
