/*
 * Checks when a return to the game counts as a chance for an interstitial, and that one can be
 * shown without any rewards configured. The first test uses a pacing object of its own and moves
 * the device clock between leaving and coming back; the second goes through the game's own and
 * waits for the film to end.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

public sealed class InterstitialTests : WholeGame
{
    /// <summary>
    /// The limit of 60 seconds has to be exceeded. The second row fulfils everything, and each
    /// later one breaks a single condition.
    /// </summary>
    [Theory]
    [InlineData(60, true, true, false, false)]
    [InlineData(61, true, true, false, true)]
    [InlineData(61, false, true, false, false)]
    [InlineData(61, true, false, false, false)]
    [InlineData(61, true, true, true, false)]
    public void A_return_counts_after_a_long_enough_absence(int seconds, bool enabled, bool ready, bool paused, bool noticed)
    {
        BeginAtHome();
        SetRemote("app_open_interstitial_enabled", enabled.ToString());
        SetRemote("app_open_interstitial_enabled_dev", enabled.ToString());
        SetRemote("app_open_interstitial_min_leave_time", "60");
        var pacing = new RewardedInterstitialsController(new()) { ReadyToGo = ready };
        RewardedInterstitialsController.Paused = paused;
        // The wait has to begin before she leaves, as it is the return that completes it.
        var back = pacing.WaitForSessionRestore(default);

        // At the start of a second, so that the absence is not rounded up.
        DeviceClock.Move(TimeSpan.FromMilliseconds(1000 - DeviceClock.Utc.Millisecond));
        pacing.SessionEnded();
        DeviceClock.Move(TimeSpan.FromSeconds(seconds));
        pacing.SessionStarted();
        Loop.Step();
        Assert.Equal(noticed, back.IsCompleted);
    }

    [Fact]
    public void Without_a_table_of_rewards_it_is_shown_all_the_same()
    {
        ExpectError("No reward data found");
        BeginAtHome();
        SetRemote("interstitial_rewards", "{}");
        // No progress is required and an hour has passed, so neither holds the film back.
        SetRemote("interstitial_ad_min_progression", "0");
        DeviceClock.Move(TimeSpan.FromHours(1));
        var pacing = WendlowManager.RewardedInterstitialsController;

        var shown = pacing.TryShowInterstitial("PostJob", Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!, default);
        Loop.StepUntil(() => Scene.First<LocalAdView>() != null);
        Loop.StepUntil(() => shown.IsCompletedSuccessfully);
        // The 60 dice of the start are unchanged, as there is no reward to pay.
        Assert.Equal((60, false), (Owned("Dice"), RewardedInterstitialsController.Paused));
        Assert.InRange(pacing.TimeSinceLastAd, 0, 5);
    }
}
