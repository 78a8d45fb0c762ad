/*
 * Asks the service for up to thirty team members, made from a fixed seed, and checks that the
 * souvenirs they show are known items.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Profile;

public sealed class OthersProfileTests() : WholeGame(others: new(Seed: 7))
{
    [Fact]
    public void The_other_players_show_souvenirs_that_the_game_knows()
    {
        BeginAtHome();
        List<string> shown = [];
        Loop.Run(async () =>
        {
            var teams = WendlowManager.TeamsManager;
            var players = await teams.GetPlayers([.. (await teams.GetTeams()).SelectMany(team => team.Players!).Take(30)]);
            shown = [.. players!.SelectMany(player => player.UserProfileData.EquippedSouvenirs ?? []).Where(name => name != "")];
        });

        // Assert.All passes on an empty list, so something must have been found first.
        Assert.NotEmpty(shown);
        Assert.All(shown, name => Assert.IsType<SouvenirItemConfig>(name.GetItemFactory()));
    }
}
