/*
 * Checks that claiming the top rung of a reward ladder takes its cap from her cash, pays its own
 * reward and sends her back to the repeating rung.
 */
using Tallymar;
using Wendlow;

namespace Tests.Board;

public sealed class RewardLadderTests : BoardPlay
{
    [Fact]
    public void The_top_rung_pays_its_reward_and_leads_back_to_where_the_ladder_repeats()
    {
        Sit();
        var items = Controller.Assets.Items;
        var ladder = new RewardLadderItemConfig
        {
            TypeName = "Cash",
            CapLevelReference = items.QuestionStreak,
            CapPerLevel = [10, 20, 30, 40, 50],
            Rewards = [.. Enumerable.Range(1, 5).Select(dice => new EconomyItemReward(items.Dice, dice))],
            RepeatAtRewardIndex = 2,
        };
        // Streak 4 selects the fifth rung: cap 50, reward 5 dice. Afterwards index 2 is next,
        // which pays 3.
        Give("QuestionStreak", 4);
        Assert.Equal(5, ladder.ClaimTier(Wallet.Economy).Amount);
        // The top rung has taken 50 of her 100 cash.
        Assert.Equal((50, 3), (Owned("Cash"), ladder.GetReward(Wallet.Economy).Amount));
    }
}
