using static Wendlow.StreakFreezeView;

namespace Wendlow;

/// Days on which the player has missed the daily question.
partial class AutoPopupManager
{
    /// The most missed days for which freezes are offered. For more of them she must own enough already.
    public const int LongestGapOffered = 5;

    /// Settles each break in a streak once: saved by her freezes, offered some, or lost.
    async Task CheckStreakFreezes(FlowStack stack, CancellationToken token)
    {
        if (WendlowUserDataManager.GetDailyStreak() is not { } streak || WendlowUserDataManager.IsClockBehind(streak))
            return;
        var before = streak.CurrentStreak;
        if (WendlowUserDataManager.RecountStreak(streak) is > 0 and var unused)
            Wallet.Earn(_settings.StreakFreeze.Create(unused), StreakTrack.Reason);
        if (streak.CurrentStreak != before)
            WendlowUserDataManager.SetDirty().Forget();
        // Only a wrong clock had called it over, and its rewards have been paid.
        if (streak.CurrentStreak > before + 1)
            new StreakTrack(_settings.StreakFreezeScreen.DailyQuestionRewardsConfig).GoOnAfter(streak.CurrentStreak);
        var missed = WendlowUserDataManager.MissedDailyStreakDays();
        var lastDay = streak.LastStreakDate;
        if (missed < 1)
        {
            // A break that only a wrong clock has seen is settled anew if it comes.
            if (streak.FreezeOfferDate == lastDay)
                WendlowUserDataManager.SetFreezeOfferDate(0);
            return;
        }
        if (streak.FreezeOfferDate == lastDay)
            return;
        token.ThrowIfCancellationRequested();
        var owned = Wallet.Economy.AmountOf(_settings.StreakFreeze);
        var status = owned >= missed ? FreezePopupStatus.Saved : missed <= LongestGapOffered ? FreezePopupStatus.Offer : FreezePopupStatus.Lost;
        _settings.StreakFreezeScreen.Init(status, missed, owned, missed - owned, status == FreezePopupStatus.Saved ? missed : 0);
        await Open(stack, _settings.StreakFreezeScreen);
        // The game may have begun a new run while the popup was open.
        token.ThrowIfCancellationRequested();
        // Midnight has made the gap longer, and the home screen asks anew.
        if (status == FreezePopupStatus.Offer && WendlowUserDataManager.MissedDailyStreakDays() > missed)
            return;
        WendlowUserDataManager.SetFreezeOfferDate(lastDay);
        // An offer that she has only closed does not come again, so the streak is over all the same.
        if (WendlowUserDataManager.GetDailyStreak()?.LastStreakDate == lastDay)
            new StreakTrack(_settings.StreakFreezeScreen.DailyQuestionRewardsConfig).Reset();
    }
}
