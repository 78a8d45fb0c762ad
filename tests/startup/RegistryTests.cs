/*
 * Plays three cases through the whole game: the order of events in a purchase, the choice of
 * badges and notices, and the corrections that a new start makes to a stored document. The first
 * two act on `WendlowManager` directly and read a log of callbacks, errors or calls. The third
 * stores values that contradict each other, begins again and names each change that is expected.
 */
using Tallymar;
using Wendlow;

namespace Tests.Startup;

/// What `WendlowManager` does for the whole game, and what the start puts right in an older document.
public sealed class RegistryTests : WholeGame
{
    /// <summary>
    /// The purchase costs 60 cash and gives 5 dice. It is run twice, but the balances show one:
    /// cash goes from 100 to 40 and dice from 60 to 65. The second finds 40 cash, less than the
    /// price, and must leave no trace in the story either.
    /// </summary>
    [Fact]
    public void A_purchase_holds_the_counter_and_the_cover_only_while_it_runs()
    {
        BeginAtHome();
        var cover = new Node { Active = false };
        var story = new List<string>();
        var product = new ProductItem(1, "Dice", "Dice".GetEconomyItem(5)!, "Cash".GetEconomyItem(60)!);
        // Both callbacks note whether the cover is active at that very moment, so the story proves
        // the order: paid under the cover, cover gone, dice counted, then thanks.
        Wallet.Economy.RegisterTypedItemUpdatedCallback("Cash".GetItemFactory()!, (_, _) => story.Add($"paid {cover.Active}"));
        Wallet.Economy.RegisterTypedItemUpdatedCallback("Dice".GetItemFactory()!, (_, _) => story.Add($"got {cover.Active}"));
        Task Thank()
        {
            story.Add($"thanked {KolvaneAnalytics.PaymentExtraData == null}");
            return Task.CompletedTask;
        }

        Loop.Run(() => WendlowManager.PurchaseProduct(Thank, product, default, cover));
        Loop.Run(() => WendlowManager.PurchaseProduct(Thank, product, default, cover));

        Assert.Equal(["paid True", "got False", "thanked True"], story);
        Assert.Equal((40, 65), (Owned("Cash"), Owned("Dice")));
    }

    [Fact]
    public void Badges_stand_in_their_order_and_only_who_has_a_token_is_notified()
    {
        BeginAtHome();
        using var line = BeginOnBadLine(() => false, "none");
        Player.WaitFor("Roll");
        // Index 16 gives the same badge as index 0, so an index past the end still finds one.
        Assert.Equal(["anchor", "compass", "anchor"], new[] { 0, 1, 16 }.Select(index => WendlowManager.GetTeamAvatarSprite(index)!.Name));

        Loop.Run(() => WendlowManager.NotifyPlayer("somebody", ["token"], WendlowNotificationType.Attacked, "Raid", "You were raided."));
        Assert.Empty(Errors);
        // Without a token there must be one logged error and no request. `RemoveAll` counts that
        // error and takes it off the list, and the single POST below belongs to the call before.
        Loop.Run(() => WendlowManager.NotifyPlayer("somebody", [], WendlowNotificationType.Attacked, "Raid", "You were raided."));
        Assert.Equal(1, Errors.RemoveAll(error => error.Text == "No tokens to send to"));
        Assert.Single(line.Calls, call => call == "POST send.php");
    }

    [Fact]
    public void What_was_stored_under_older_rules_is_corrected_at_the_next_start()
    {
        BeginAtHome();
        ClaimLevels();
        var economy = Wallet.Economy;
        var city = WendlowManager.Cities[0];
        var knowledge = city.CityKnowledgeConfig;
        var job = WendlowManager.Cities.SelectMany(it => it.JobItemConfigs).First();
        // A job once ended after six steps; now it has ten.
        economy.AddItem(job.Create(6));
        // Five points do not fit two claimed tiers. The start is expected to raise them to
        // `TierGoals[1]`, the goal of the highest tier claimed here.
        economy.AddItem(knowledge.Create(5));
        knowledge.ClaimTier(0);
        knowledge.ClaimTier(1);
        // Two steps of help are given while the tracker is at 0, and the start must bring it to 2.
        economy.AddItem(city.HelpCityPersonItemConfigs[0].Create(2));
        economy.AddItem("MediumQuestionsTracker".GetEconomyItem(20));
        economy.AddItem("GoldPass".GetEconomyItem(1));
        // The pass ran out a minute ago, so the start has to take both the pass and its date back
        // to 0.
        WendlowUserDataManager.PurchasedPassExpiresAt = OlvixApi.AssumedBackendTime.ToUnixTimestamp() - 60;
        var points = economy.GetItem(HomeScreen.Items.Experience)!;
        var counted = points.Copy();
        counted.Amount = 55;
        WendlowUserDataManager.Data.PlayerScoreTimestamp = 0;

        SaveAndBegin();
        Loop.StepUntil(() => Scene.First<HomeView>() != null);

        AssertChanged(job.TypeName, job.Create(6), job.Create(10));
        AssertChanged(knowledge.TypeName, knowledge.Create(5), knowledge.Create(knowledge.TierGoals[1]));
        AssertChanged("Experience", points, counted);
        // The three scores follow the corrected experience, from 10 to the same 55.
        foreach (var score in new[] { "PlayerScore", "WeeklyScore", "MonthlyScore" })
            AssertChanged(score, 10, 55);
        AssertChanged("HelpLocalsTracker", "HelpLocalsTracker".GetEconomyItem(0), "HelpLocalsTracker".GetEconomyItem(2));
        Assert.Equal((0, 0), (Owned("GoldPass"), WendlowUserDataManager.PurchasedPassExpiresAt));
    }
}
