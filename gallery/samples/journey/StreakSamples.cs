/*
 * Shows the daily streak as a calendar with rewards and milestones, and the popups for missed
 * days. Running and Unbroken open the shop's assets and write a streak into the shared user data;
 * Screen and Freeze then build views that depend on it. Since that data is static, the streak has
 * to be written before a view is created. Samples pass the result of Running or Unbroken straight
 * to Screen, which ensures this order.
 */
using Wendlow;
using static Wendlow.StreakFreezeView;

namespace Gallery.Samples;

/// The daily streak: its calendar, its rewards, and what happens to days that were missed.
static class StreakSamples
{
    public static Node2D Calendar() => Screen(Running(), claimed: 7);

    public static Node2D FirstDay() => Screen(Unbroken(days: 1), claimed: 0);

    public static Node2D LongStreak() => Screen(Unbroken(days: 88), claimed: 50);

    /// <summary>
    /// One day more than the 100 claimed, so the streak has passed the last goal taken.
    /// </summary>
    public static Node2D EveryGoal() => Screen(Unbroken(days: 101), claimed: 100);

    public static Node2D Milestones()
    {
        var view = Screen(Running(), claimed: 7);
        // The milestones are filled first and then switched on, on top of a complete calendar.
        view.MilestonesView.Init();
        view.MilestonesView.Active = true;
        return view;
    }

    public static Node2D Explained() => new DailyStreakInfoView();

    public static Node2D Saved() => Freeze(FreezePopupStatus.Saved);

    public static Node2D Offer() => Freeze(FreezePopupStatus.Offer);

    public static Node2D Lost() => Freeze(FreezePopupStatus.Lost);

    public static Node2D Replay()
    {
        var assets = Running();
        var view = new StreakReplayView(assets.Items.RowVisuals, assets.Streak.PlayDayAd, assets.Streak.PlayDayProduct);
        // The date is fixed and doesn't follow the clock; the cell is given as missed, whatever
        // the streak data says.
        view.Init(new() { Date = new(2026, 9, 23), CellState = DateCellView.CellStates.MissedDay });
        return view;
    }

    public static Node2D Button()
    {
        // Called for its effect alone: the button takes no arguments, so its data has to be in
        // place beforehand.
        Running();
        return new Node2D { Children = [new DailyStreakHudButtonItemView { Anchor = Anchor.Center }] };
    }

    static Assets Running()
    {
        var assets = ShopSamples.Open(cash: 2600);
        WendlowUserDataManager.Data.DailyStreakData = StreakAssets.SampleStreak(DeviceClock.Local.Date);
        Wallet.Economy.AddItem(assets.Items.StreakFreeze.Create(2));
        return assets;
    }

    static Assets Unbroken(int days)
    {
        var assets = ShopSamples.Open();
        var streak = WendlowUserDataManager.Data.DailyStreakData = new();
        // Counts from 1 - days up to 0, so the streak ends today. For 3 days the offsets are -2,
        // -1 and 0; for 1 day only 0. The days are added from oldest to newest, none of them
        // frozen or made up later.
        foreach (var day in Enumerable.Range(1 - days, days).Select(offset => DeviceClock.Local.AddDays(offset)))
            streak.AddCompletedDay(day, day, frozen: false, isRetro: false);
        return assets;
    }

    /// <summary>
    /// Rewards are claimed before the view is initialised, so it opens with them taken.
    /// LastSeenStreak is set to the current streak, so the view finds no new days to celebrate;
    /// without streak data this would throw.
    /// </summary>
    static DailyStreakView Screen(Assets assets, int claimed)
    {
        var view = new DailyStreakView(assets.Items, assets.Streak.StreakReward, StreakAssets.MilestoneRewards);
        new StreakTrack(assets.Streak.StreakReward).Claim(claimed);
        StreakTrack.LastSeenStreak = WendlowUserDataManager.GetDailyStreak()!.CurrentStreak;
        view.Init([assets.Streak.StreakFreezeProduct.Create(1)], Wallet.Economy);
        // The second Init brings the calendar for the current month and is not awaited; the
        // rewards are set up without waiting for it.
        view.Init(DailyStreakViewController.GetCalendarMonthData(DeviceClock.Local), DeviceClock.Local, fromCompletedDailyQuestion: false).Forget();
        view.RewardsView.Init();
        view.RewardsView.SetupRewards();
        return view;
    }

    /// <summary>
    /// The three popups differ only in their status. The numbers of freezes are passed in and
    /// aren't counted from the two in the economy.
    /// </summary>
    static StreakFreezeView Freeze(FreezePopupStatus status)
    {
        var assets = Running();
        var view = new StreakFreezeView(assets.Items.CellVisuals);
        view.Init([assets.Streak.StreakFreezeProduct.Create(1)], Wallet.Economy);
        view.Init(status, freezesLeft: 1, freezesUsed: 2);
        return view;
    }
}
