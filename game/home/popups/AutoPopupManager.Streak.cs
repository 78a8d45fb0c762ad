namespace Wendlow;

/// Days on which the player has missed the daily question.
partial class AutoPopupManager
{
    Task CheckStreakFreezes(FlowStack stack, CancellationToken token)
    {
        var days = WendlowUserDataManager.GetCurrentStreakDates().Count;
        if (WendlowUserDataManager.GetDailyStreak() is { } streak && streak.CurrentStreak != days)
        {
            streak.CurrentStreak = days;
            WendlowUserDataManager.SetDirty().Forget();
        }
        return Task.CompletedTask;
    }
}
