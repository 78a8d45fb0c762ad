using System.Text.Json.Nodes;
using Wendlow;

namespace Tests.Startup;

/// The document was played with an early version. Never change it: players have such ones.
public sealed class OldJourneyTests : WholeGame
{
    [Fact]
    public void A_journey_of_an_earlier_version_goes_on_with_all_that_the_player_had()
    {
        ChangeDocument(_ => { });
        using (var documents = new Wendlow.Server.Documents(Database))
        {
            var played = JsonNode.Parse(typeof(OldJourneyTests).Assembly.GetManifestResourceStream("played-journey.json")!)!.AsObject();
            played["_id"] = WendlowUserDataManager.PlayerID;
            documents.Put("player", WendlowUserDataManager.PlayerID, played);
        }

        // Much has come since, but nothing of hers goes.
        ExpectChanges("CityKnowledgeLevelsClaimed.cityKnowledge_1", "from nothing");
        Begin();
        Player.WaitFor("Roll");

        Assert.Equal("Rome", WendlowUserDataManager.GetCurrentCityConfig().CityName);
        Assert.True(WendlowManager.Cities[0].LocalsCompleted());
        var had = new Dictionary<string, int>
        {
            ["Cash"] = 458,
            ["Dice"] = 77,
            ["ShieldItemConfig"] = 1,
            ["NoCapShieldItemConfig"] = 2,
            ["StreakFreeze"] = 1,
            ["Experience"] = 213,
            ["cityKnowledge_1"] = 500,
            ["person_2_2"] = 2,
            ["souvenirs_1_1401"] = 1,
            ["collectible_2501"] = 1,
        };
        Assert.Equal(had, had.Keys.ToDictionary(type => type, Owned));
    }
}
