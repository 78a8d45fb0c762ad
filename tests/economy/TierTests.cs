/*
 * Checks how an amount of Experience maps to tiers and how their rewards are claimed. The goals
 * are 100, 250 and 500 from Purse, and tiers are counted from 0. Questions about an amount go to
 * the config, while the marks of what was claimed are read from the item, which is fetched again
 * at each use because a restart replaces the economy.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class TierTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();

    TieredCurrencyItemConfig Experience => _purse.Experience;

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The current tier is the first whose goal is still ahead, and the indexes stay within 0 and
    /// 2. At 300 the last goal passed is 250, so progress is 50 of 250; at 600 it is 350 and
    /// overshoots the span.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 0, 100, false)]
    [InlineData(99.5, 0, 0, 1, 99.5, 100, false)]
    [InlineData(100, 0, 1, 2, 0, 150, false)]
    [InlineData(300, 1, 2, 2, 50, 250, false)]
    [InlineData(499, 1, 2, 2, 249, 250, false)]
    [InlineData(500, 1, 2, 2, 250, 250, true)]
    [InlineData(600, 1, 2, 2, 350, 250, true)]
    public void An_amount_lies_between_two_goals(float amount, int previous, int current, int next, float progress, float span, bool last)
    {
        Assert.Equal((previous, current, next), (Experience.PreviousTierIndex(amount), Experience.CurrentTierIndex(amount), Experience.NextTierIndex(amount)));
        Assert.Equal((progress, span), Experience.TierProgress(amount));
        Assert.Equal(last, Experience.MaxTierReached(amount));
    }

    [Fact]
    public void Each_goal_is_claimed_once_and_stays_claimed()
    {
        Assert.False(Experience.HasClaimableTier(out _));
        _purse.Economy.AddItem(Experience.Create(260));
        foreach (var (tier, goal) in new[] { (0, 100), (1, 250) })
        {
            Assert.True(Experience.HasClaimableTier(out var claimable));
            Assert.Equal((goal, tier), (claimable, Experience.NextClaimableTier(1)));
            Experience.ClaimTier(tier);
            _purse.Restart();
        }
        Assert.False(Experience.HasClaimableTier(out _));
        // With 1 as argument nothing is left, but with 2 the answer is 2 although 260 has not
        // reached the goal of 500, so the balance does not enter here.
        Assert.Equal((-1, 2), (Experience.NextClaimableTier(1), Experience.NextClaimableTier(2)));

        Item.ResetClaimedTiers();
        Assert.True(Experience.HasClaimableTier(out var first));
        Assert.Equal(100, first);
    }

    [Fact]
    public void Marks_for_each_tier_become_one()
    {
        Experience.PerTierClaim = true;
        _purse.Economy.AddItem(Experience.Create(10));
        Experience.ClaimTier(2);
        Experience.ClaimTier(0);
        Assert.Equal([true, false, true, false], Claimed());
        Experience.ClaimTier(3);
        Assert.Equal([true, false, true, true], Claimed());
        Experience.PerTierClaim = false;
        // With a single mark only the tiers up to the claimed one count, so the separate marks for
        // 2 and 3 are gone.
        Experience.ClaimTier(0);
        Assert.Equal([true, false, false, false], Claimed());
    }

    [Fact]
    public void Levels_open_things()
    {
        Assert.Equal((0, 1), (_purse[_purse.Wheel], _purse[_purse.Race]));
        _purse.Economy.AddItem(Experience.Create(249));
        _purse.Economy.AddItem(_purse.Wheel.Create(1));
        // At 249 the Wheel cannot be added; one more point reaches its tier and makes it owned
        // without a claim.
        Assert.Equal(0, _purse[_purse.Wheel]);
        _purse.Economy.AddItem(Experience.Create(1));
        Assert.Equal(1, _purse[_purse.Wheel]);

        _purse.Wheel.ItemConfigToUpgrade = _purse.Dice;
        _purse.Wheel.AddUpgradeItemConfig(_purse.Economy, 2);
        _purse.Economy.Refresh();
        Assert.Equal(62, _purse.Dice.MaxAmount);
    }

    [Fact]
    public void Tiers_are_kept_in_the_order_of_their_goals_and_tell_their_rewards()
    {
        var tiers = Experience.Tiers;
        Experience.ClearTiers();
        // The goals go in as 500, 250, 100 and 900. The last has no reward, so it is missing from
        // the list of rewards, and from 500 on there is none to come.
        foreach (var tier in tiers.Reverse().Append(new() { TierGoal = 900 }))
            Experience.AddTier(tier);
        Assert.Equal(tiers.Select(tier => tier.TierReward), Experience.GetTierRewards());
        Assert.Equal(tiers.Select(tier => tier.TierReward),
            [Experience.GetPreviousTierIndexReward(120), Experience.GetCurrentTierIndexReward(120), Experience.GetNextAvailableReward(120)]);
        Assert.Null(Experience.GetNextAvailableReward(500));
        // Tiers are looked up by their exact goal, so 251 finds nothing.
        Assert.Equal((tiers[1], null), (Experience.GetTier(250), Experience.GetTier(251)));

        Experience.CurrentTiers = [10, 20];
        Assert.Equal((5f, 10f), Experience.TierProgress(15));
    }

    TieredCurrencyItem Item => (TieredCurrencyItem)_purse.Economy.GetItem(Experience)!;

    IEnumerable<bool> Claimed() => Enumerable.Range(0, 4).Select(Item.IsTierClaimed);
}
