/*
 * Checks the arithmetic of both kinds of pass without any screen: which tiers are complete, what
 * waits to be claimed, how goals are built and how points are carried over when goals change. The
 * grouped pass is made from the JSON below, while the travel pass takes its goals from the remote
 * configuration that Configure declares. Points live in the wallet as an item of the pass's own
 * type, so a journey has to begin before either is used.
 */
using Gallery;
using Tallymar;
using Wendlow;

namespace Tests.Passes;

public sealed class PassLadderTests : IDisposable
{
    /// <summary>
    /// The goals are per row, so the rows are complete at 10, 30 and 60 points. The groups list
    /// fewer rewards than there are rows, which leaves some cells with nothing to give.
    /// </summary>
    const string TwoGroups = """
        { "groups": [
            { "GroupName": "Free", "TierRewardsList": [{ "ItemTypeName": "Cash", "Amount": 5 }, { "ItemTypeName": "Empty", "Amount": 1 }] },
            { "GroupName": "Paid", "UnlockPrice": { "ItemTypeName": "ExplorerGroupProduct", "Amount": 1 },
              "TierRewardsList": [{ "ItemTypeName": "Cash", "Amount": 5 }] }],
          "tiers": [{ "TierGoal": 10 }, { "TierGoal": 20 }, { "TierGoal": 30 }] }
        """;

    readonly GameLoop _loop = new();
    readonly Assets _assets = new();

    public PassLadderTests() => Journey.Begin(Wendlow.Content.GameContent.Shipped.Cities[0], 0, _assets);

    static Economy Economy => Wallet.Economy;
    TravelPassEventContent Travel => _assets.Passes.TravelPass;

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// 25 points fill the first row and leave 15 for the second. Below zero nothing is complete and
    /// progress is 0; above 60 the last row stays the next one, with progress held at its goal of
    /// 30.
    /// </summary>
    [Theory]
    [InlineData(-4, -1, 0, 0)]
    [InlineData(10, 0, 1, 0)]
    [InlineData(25, 0, 1, 15)]
    [InlineData(75, 2, 2, 30)]
    public void Points_complete_the_rows_of_a_grouped_pass_in_turn(int points, int complete, int next, int within)
    {
        var pass = Grouped();
        Assert.Equal((complete, next, within), (pass.GetCurrentTier(points), pass.GetNextTierIndex(points), pass.ProgressInTier(points).Current));
    }

    [Fact]
    public void A_reward_waits_once_it_is_reached_and_its_group_is_hers()
    {
        var pass = Grouped();
        Economy.AddItem(pass.Create(30));
        // Two cells are unlocked but only one counts, as the reward in the second free cell is
        // Empty.
        Assert.Equal("1: Unlocked Locked Unlocked Locked Locked Locked", State());
        pass.UnlockGroup("Paid");
        pass.SetClaimed(0, "Free");
        Assert.Equal("1: Claimed Unlocked Unlocked Unlocked Locked Locked", State());
        Assert.True(pass.AllTierGroupsUnlocked());

        // A reset takes away points, claims and bought groups; the group without a price stays
        // hers.
        pass.ResetEvent();
        Assert.Equal("0: Locked Locked Locked Locked Locked Locked", State());
        Assert.Equal(["Free"], pass.GetOwnedGroups());

        string State()
        {
            // The states are worked out in Init, so it has to run again after each change.
            pass.Init();
            return $"{pass.GetNotificationCount()}: {string.Join(' ', pass.Rows.SelectMany(row => row.Cells).Select(cell => cell.State))}";
        }
    }

    [Fact]
    public void The_overview_rounds_once_and_the_banner_line_by_line()
    {
        var pass = Grouped();
        Economy.SetProgressItemScale("Cash", 1.5f);
        // Two rewards of 5 at 1.5 make 10 · 1.5 = 15 when rounded once, but 7.5 rounded up to 8
        // twice, so 16, line by line.
        Assert.Equal("15 Cash", string.Join(", ", pass.AllPassContent));
        Assert.Equal(16, pass.GetTotalRewardsForType("Cash"));
    }

    /// <summary>
    /// Each repeat of the template adds 5, so 10,20 becomes 15,25 and then 20,30. The last tiers
    /// take the end of the ladder and are raised too, here 100 to 115. If there are more of them
    /// than tiers, the first ones fill it alone.
    /// </summary>
    [Theory]
    [InlineData(7, "10,20", "100", "10,20,15,25,20,30,115")]
    [InlineData(3, "10", "1,2,3,4,5", "6,7,8")]
    [InlineData(4, "10", "", "10,15,20,25")]
    [InlineData(4, "", "", "")]
    public void The_travel_pass_repeats_its_template_with_growing_goals(int tiers, string template, string last, string goals)
    {
        Configure(tiers, 5, template, last);
        Assert.Equal(goals, string.Join(',', Travel.GetTierGoals()));
    }

    /// <summary>
    /// The new goals are 20 each. With old goals of 10, 15 points are one tier and half of the
    /// next, which becomes 20 + 10 = 30. Points above the top are cut to 60, and old goals that
    /// cannot be read leave the points alone.
    /// </summary>
    [Theory]
    [InlineData("10,10,10", 15, 30)]
    // Her pass was finished, and stays so with a tier more.
    [InlineData("10,10", 20, 60)]
    [InlineData("20,20,20", 99, 60)]
    [InlineData("x,,", 15, 15)]
    public void New_goals_keep_her_complete_tiers_and_her_share_of_the_next(string before, int points, int fitted)
    {
        Configure(3, 0, "20", "");
        Preferences.Player.Set("CurrentPassTierGoals", before);
        Economy.AddItem(Travel.Create(points));
        Travel.Init(Economy, (TieredCurrencyItem)Economy.GetItem(Travel)!);
        Assert.Equal(fitted, Economy.AmountOf(Travel));
    }

    // Of the first six tiers three are free, two gold and one diamond.
    [Theory]
    [InlineData("Cash", 3)]
    [InlineData("GoldPass", 5)]
    [InlineData("GoldToDiamondPass", 6)]
    public void Only_the_tracks_that_she_owns_count_on_the_badge(string owned, int waiting)
    {
        // Indexes count from 0, so this is enough for the first six tiers.
        Economy.AddItemsParams(Travel.Create(Travel.MaxAmount(5)), owned.GetEconomyItem(1)!);
        Assert.Equal(waiting, Travel.GetNotificationCount());
    }

    [Fact]
    public void A_ladder_that_has_grown_is_still_claimed_tier_by_tier()
    {
        var points = new TieredCurrencyItem(2, 0, Travel.TypeName, perTierClaim: true);
        Travel.Init(Economy, points);
        points.SetTierClaimed(9, Economy, Travel);
        // Claims are kept tier by tier, so claiming index 9 must not mark those below it.
        Assert.Equal([9], Enumerable.Range(0, Travel.TiersAmount).Where(points.IsTierClaimed));
    }

    static PassEventContentConfig Grouped()
    {
        var pass = new PassEventContentConfig { TypeName = "Trial", TierConfigJson = TwoGroups };
        // The wallet can hold points of this type only once its factory is known.
        Economy.AddFactories([pass]);
        return pass;
    }

    static void Configure(int tiers, int increment, string template, string last)
    {
        var config = new PassConfig { TiersAmount = tiers, PerLoopIncrement = increment, TiersTemplate = Tiers(template), LastTiers = Tiers(last) };
        // The other remote values are copied along, as declaring replaces the whole dictionary.
        FirebaseManager.Declare(new Dictionary<string, string>(FirebaseManager.RemoteConfig) { ["pass_config"] = Json.Write(config) });

        static List<PassTierItem> Tiers(string goals) =>
            [.. goals.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(goal => new PassTierItem { TierGoal = int.Parse(goal) })];
    }
}
