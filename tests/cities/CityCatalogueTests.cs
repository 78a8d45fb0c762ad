/*
 * Checks how cities, levels and price scales come out of service data and served JSON. CityGround
 * supplies a begun journey, the Builder under test and the list of Errors. A test hands raw data
 * to the Builder or replaces a remote value through Serve, runs one build step and reads the
 * configs or tiers it leaves behind. Serve has to come before the step that reads the value.
 * Faulty entries drop out or give way to defaults, and Errors shows which of them were reported.
 */
using Newtonsoft.Json.Linq;
using Wendlow;
using Wendlow.Content;
using static Wendlow.WendlowCityQuestionDifficulty;

namespace Tests.Cities;

public sealed class CityCatalogueTests : CityGround
{
    [Fact]
    public void A_city_without_cards_stays_out_but_counts_on_the_way()
    {
        var prepared = new CityConfig { StoredCityId = 30, Name = "By hand" };
        Builder.ExistingCityConfigs = [prepared];
        LocationBackendData Place(int id, int cityId) =>
            new() { Id = id, LocationId = cityId, CityOrder = id, LocalSteps = 25, CityColor = "123456", Difficulty = id, Locals = [new() { Color = "fff" }] };

        // The places come unsorted and with a null among them. City 10 has no pack, and place 2
        // has a pack but the city id 0, so both stay out. Their steps still count: city 30 starts
        // at 2 × 25 = 50 and city 40 at 3 × 25 = 75.
        Builder.Build([Place(4, 40), null, Place(1, 10), Place(2, 0), Place(3, 30)], [new() { Id = 40, CountryName = "Narnia" }],
            [.. new[] { 2, 3, 4 }.Select(id => new CollectablePackBackendData { Id = id, WDLOLocationId = id }), new() { Id = 9, WDLOLocationId = 4 }], []);

        // Each city counts the 25 steps of every one before it, also of those that stay out.
        Assert.Equal([(30, 50, DestinationDifficultyState.Hard), (40, 75, DestinationDifficultyState.SuperHard)],
            Builder.CityConfigs.Select(city => (city.CityId, city.XpAmount, city.Difficulty)));
        Assert.Same(prepared, Builder.CityConfigs[0]);
        var last = Builder.CityConfigs[1];
        // Packs 4 and 9 both name place 4, and the later one wins. The country is found by the
        // city id 40.
        Assert.Equal(("city_completed_4", "Narnia", "pack_9"), (last.TypeName, last.CountryName, last.CityCollectibles.TypeName));
        Assert.Equal(("person_40_1", 5), (last.HelpCityPersonItemConfigs[0].TypeName, last.HelpCityPersonItemConfigs[0].MaxAmount));
        Assert.Equal([2000, 6000, 12000], last.CityKnowledgeConfig.TierGoals);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("RepairCost", """{ "ItemTypeName": "Cash", "Amount": 1 }""", null)]
    [InlineData("RepairCost", """{ "ItemTypeName": "Moonstones", "Amount": 1 }""", "There is no item type \"Moonstones\".")]
    [InlineData("HelpCityCosts", """[{ "ItemTypeName": "Moonstones", "Amount": 1 }]""", "There is no item type \"Moonstones\".")]
    [InlineData("JobCheckpointRewards", "null", "JobCheckpointRewards is missing.")]
    public void A_table_with_a_fault_is_refused_whole(string key, string value, string? fault)
    {
        // The clone keeps the edits out of GameContent.Shipped, which other tests read too.
        var table = GameContent.Shipped.Settings["CityEconomy"].DeepClone();
        // 99 marks the served table. Where 2 is read back instead, this sound value was refused
        // together with the faulty one.
        table["RewardPerJump"]!["Amount"] = 99;
        table[key] = JToken.Parse(value);
        Serve("CityEconomy", table.ToString());

        Builder.Init(null!);

        Assert.Equal(fault == null ? 99 : 2, Builder.CityEconomyConfig.RewardPerJump.Amount);
        Assert.Equal(fault == null ? [] : [$"Error parsing CityEconomyConfig: {fault}", "CityEconomyConfig failed to init. Using in-game default values."],
            Errors);
    }

    // The tables stand in `CityConfigBuilder`. Before their beginning and beyond their end the nearest number holds.
    [Theory]
    [InlineData(-1, 4, 1)]
    [InlineData(26, 25, 29)]
    [InlineData(64, 60, 72)]
    [InlineData(111, 107, 142)]
    [InlineData(120, 116, 220)]
    [InlineData(500, 117, 223)]
    public void Without_served_scales_the_game_has_its_own(int order, int cash, int locals)
    {
        Serve("CashScale", "[]");
        Serve("LocalsCashScale", "[]");
        // A builder of its own, made after both empty lists are served, cannot have taken in the
        // shipped scales before.
        var builder = new CityConfigBuilder();
        Assert.Equal((cash, locals), (builder.CashScale(order), builder.LocalsCashScale(order)));
    }

    [Theory]
    // Levels are laid out for four times the 600 points of both cities. A round of the two repeated ones covers 2000, so there are two rounds.
    // Without a padding there are none.
    [InlineData(1000, new[] { 10, 500, 1500, 2500, 3500 })]
    [InlineData(0, new[] { 10 })]
    public void Served_levels_take_the_place_of_the_shipped_ones_and_repeat(int padding, int[] goals)
    {
        const string Cash = """{ "ItemConfigName": "Cash", "Amount": 5 }""", Dice = """{ "ItemConfigName": "Dice", "Amount": 2 }""";
        Serve("ExperienceV2", $$"""[{ "XPAmount": 10, "Rewards": [{{Cash}}] }, { "XPAmount": 20, "Rewards": [{ "ItemConfigName": "Moonstones" }] }]""");
        Serve("ExperienceRepeatingConfig", $$"""
            { "StartXP": 500, "ItemXPPadding": {{padding}}, "EstimatedCityXP": 300,
              "RepeatingLevelItems": [{ "Rewards": [{{Dice}}] }, { "Rewards": [{{Cash}}] }] }
            """);

        Builder.BuildExperience([new(), new()]);

        var tiers = Assets.Items.Experience.Tiers;
        Assert.Equal(goals, tiers.Select(tier => tier.TierGoal));
        // The level at 20 names an unknown reward and drops out, so the Dice at 500 have index 1
        // and the repeated rewards go on alternating from there.
        Assert.All(tiers.Index(), it => Assert.Equal(it.Index % 2 == 0 ? "Cash" : "Dice", it.Item.TierReward.Rewards[0].ItemConfig.TypeName));
        Assert.Equal(["Item not found: Moonstones"], Errors);
    }

    [Fact]
    public void Difficulties_follow_the_highest_row_that_is_reached_unless_the_city_has_its_own()
    {
        var mapping = new QuestionDifficultyMapping { Mappings = [new(6, [Hard]), new(2, [Easy]), new(3, [Medium])] };
        Assert.Equal([Medium], mapping.GetQuestionDifficulties(4, Paris));
        // The lowest row asks for 2, so 1 reaches none, and then all three difficulties are
        // allowed.
        Assert.Equal([Easy, Medium, Hard], mapping.GetQuestionDifficulties(1, Paris));
        // 6 would reach the row of Hard, but the city's own empty list replaces the mapping and
        // leaves no row to reach.
        Assert.Equal([Easy, Medium, Hard], mapping.GetQuestionDifficulties(6, new() { OverrideQuestionDifficultyMappings = [] }));
    }
}
