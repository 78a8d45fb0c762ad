/*
 * Starts the game on an embedded document of an earlier version and checks that the player's own
 * things survive while newer ones are filled in. A first start supplies the document of a newcomer
 * as reference. The old document then takes the running player's place in the database, and the
 * game begins again. What the old one lacks is expected to come out as the newcomer has it, or as
 * a count named in the test. The reference has to be taken, and outside work ended, before the old
 * document is written.
 */
using System.Text.Json.Nodes;
using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;

namespace Tests.Startup;

/// The document was played with an early version. Never change it: players have such ones.
public sealed class OldJourneyTests : WholeGame
{
    [Fact]
    public void A_journey_of_an_earlier_version_goes_on_with_all_that_the_player_had()
    {
        ChangeDocument(_ => { });
        Begin();
        Loop.StepUntil(() => TopScreen is HomeViewController);
        var newcomer = SameJourney.Document();
        // None of her saves may come after the old document.
        Loop.StepUntil(() => !Loop.WorksOutside);

        var played = JsonNode.Parse(typeof(OldJourneyTests).Assembly.GetManifestResourceStream("played-journey.json")!)!.AsObject();
        // It takes the id of the player who is running, so the next start finds it as hers.
        played["_id"] = WendlowUserDataManager.PlayerID;
        using (var documents = new Wendlow.Server.Documents(Database))
            documents.Put("player", WendlowUserDataManager.PlayerID, played);
        Begin();
        Player.WaitFor("Roll");

        // What has come since she gets as a newcomer does, and what she did before is counted.
        foreach (var (name, had, first) in SameJourney.Differences(JObject.Parse(played.ToJsonString()), newcomer))
            if (had == null && (name is "Currencies.progression" or "InviteQuests" || name.StartsWith("CityKnowledgeLevelsClaimed.")
                || name.GetItemFactory() != null))
                AssertChanged(name, null, first);
        // Her one claim stays in front and the list grows to three, with the two new entries
        // unclaimed.
        AssertChanged("CityKnowledgeLevelsClaimed.cityKnowledge_1", new[] { true }, new[] { true, false, false });
        // These counters are absent from the old document and are expected to begin at what she
        // has already done, not at zero.
        AssertChanged("CityQuestionsTracker", null, "CityQuestionsTracker".GetEconomyItem(3));
        AssertChanged("MediumQuestionsTracker", null, "MediumQuestionsTracker".GetEconomyItem(1));
        AssertChanged("HelpLocalsTracker", null, "HelpLocalsTracker".GetEconomyItem(17));
        AssertChanged("CitiesTravelledToTracker", null, "CitiesTravelledToTracker".GetEconomyItem(1));
        AssertChanged("CurrentJourney.LocalsEventTokens", null, new int[5]);
        AssertChanged("CurrentJourney.AddedLocalsEventTokens", null, new int[5]);
        AssertChanged("DailyStreakData", null, new WendlowDailyStreakData());
        AssertChanged("Currencies.Onboarding", null, new OnboardingData { SeenOnboardings = ["FirstRoll:10000", "ShieldInfo:2"] });

        Assert.Equal("Rome", WendlowUserDataManager.GetCurrentCityConfig().CityName);
        Assert.True(WendlowManager.Cities[0].LocalsCompleted());
        var kept = new Dictionary<string, int>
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
        // The same keys are looked up again through `Owned`, so one comparison covers the balances
        // together and a failure shows the differing one by name.
        Assert.Equal(kept, kept.Keys.ToDictionary(type => type, Owned));
    }
}
