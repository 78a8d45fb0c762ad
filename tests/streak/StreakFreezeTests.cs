using Tallymar;
using Wendlow;

namespace Tests.Streak;

public sealed class StreakFreezeTests : StreakPlay
{
    [Theory]
    [InlineData(2, 0, "Save your streak?", 0, 0)]
    [InlineData(2, 1, "Save your streak?", 0, 1)]
    [InlineData(2, 2, "2 freezes saved your streak.", 6, 0)]
    [InlineData(1, 3, "A freeze saved your streak.", 5, 2)]
    [InlineData(6, 6, "6 freezes saved your streak.", 10, 0)]
    [InlineData(6, 5, "Streak over", 0, 5)]
    public void Days_away_are_settled_once(int missed, int freezes, string says, int streak, int left)
    {
        ComeBack(missed, freezes);
        Player.WaitFor(says);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Equal((streak, left), (Streak.CurrentStreak, Owned("StreakFreeze")));
        if (says == "Streak over")
        {
            var told = Reported().Single(it => it.Name == "Lost_Daily_Streak");
            Assert.Equal(("4", "6", "1"), (told["Streak"], told["MissedDays"], told["NotSavedDays"]));
        }

        // A streak that begins anew earns its rewards anew.
        AnswerToday(streak + 1);
        Assert.Equal(streak > 0, Owned("StreakReward") > 0);
    }

    [Fact]
    public void A_bundle_fills_the_gap_and_leaves_the_rest()
    {
        ComeBack(missed: 3, freezes: 1, cash: 2000);
        Player.WaitFor("4 days in a row");
        Player.Tap(Scene.First<StreakFreezeView>()!.Find<ProductRow>()!.PurchaseButton!);
        Player.WaitFor("Roll");
        // The bundle has five freezes for 2000 cash.
        Assert.Equal((7, 3, 100), (Streak.CurrentStreak, Owned("StreakFreeze"), Owned("Cash")));
        Assert.Equal("1", Reported().Single(it => it.Name == "Saved_Daily_Streak")["Bought"]);
    }

    [Fact]
    public void Starting_over_keeps_the_freezes_and_the_record()
    {
        ComeBack(missed: 2, freezes: 1);
        Player.Tap("Start over");
        Player.WaitFor("Roll");
        Assert.Equal((0, 4, 1, 0), (Streak.LastStreakDate, Streak.LongestStreak, Owned("StreakFreeze"), Owned("StreakReward")));
    }

    [Fact]
    public void An_offer_that_she_closes_sets_the_rewards_back_at_once()
    {
        ComeBack(missed: 2, freezes: 0);
        Player.WaitFor("Save your streak?");
        Assert.Equal(7, Owned("StreakReward"));
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Equal(0, Owned("StreakReward"));

        UnlockStreak();
        OpenScreen();
        Player.WaitFor(Terms.Format("DailyStreak/ToGo", StreakTexts.Days(3)));
    }

    void ComeBack(int missed, int freezes, int cash = 0)
    {
        SitUnlocked();
        Played(4, lastAgo: missed + 1);
        new StreakTrack(Controller.DailyQuestionRewardsConfig).Claim(7);
        Wallet.Economy.UpdateItem("StreakFreeze".GetEconomyItem(freezes)!);
        Give("Cash", cash);
        SaveAndBegin();
    }
}
