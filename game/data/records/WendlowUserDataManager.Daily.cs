namespace Wendlow;

/// What begins anew after a day or a week.
partial class WendlowUserDataManager
{
    /// The end of the player's own day, as the service's clock will show it.
    public static void SetDailyResetDate()
    {
        // The day counts as over up to two seconds early. Asked then, this gives the end of the next one, or that day would begin twice.
        var left = DeviceClock.Local.AddSeconds(2).GetRemainingTimeUntilEndOfDay() + TimeSpan.FromSeconds(1);
        Change(it => it.DailyResetDate = (OlvixApi.AssumedBackendTime + left).ToUnixTimestamp());
    }

    public static void SetWeeklyResetDate() => Change(it => it.WeeklyResetDate = OlvixApi.AssumedBackendTime.AddDays(7).ToUnixTimestamp());

    /// To be compared with the service's clock. Long past while none is set.
    public static DateTime GetDailyResetDate() => ResetDate(Data.DailyResetDate);

    public static DateTime GetWeeklyResetDate() => ResetDate(Data.WeeklyResetDate);

    /// Not for the shop's daily gifts, which their offer counts. Waits that are over are cleared first. None until the document is loaded.
    public static DailyShortRewardUserData? GetDailyShortRewardUserData()
    {
        if (!HasData)
            return null;
        if (Data.DailyShortReward == null)
            Log.Info("Data.DailyShortRewardUserData is null");
        var reward = Data.DailyShortReward ??= new();
        if (reward.FreeClaimed && reward.FreeItemCooldownEnds < Now)
        {
            reward.FreeClaimed = false;
            reward.FreeItemCooldownEnds = 0;
            SetDirty().Forget();
        }
        if (reward.AdItemCooldownEnds < Now)
        {
            reward.AdsClaimed = 0;
            reward.AdItemCooldownEnds = 0;
            SetDirty().Forget();
        }
        return reward;
    }

    public static void SetDailyShortRewardUserData(DailyShortRewardUserData? data) => ChangeIfLoaded(it => it.DailyShortReward = data);

    /// The first advertisement begins the wait; gives how many have been watched in it.
    public static int IncreaseDailyAdsWatched(long cooldownSeconds, bool forceSave)
    {
        if (!HasData)
            return 0;
        var reward = Data.DailyShortReward ??= new();
        if (reward.AdItemCooldownEnds < Now)
        {
            reward.AdsClaimed = 0;
            reward.AdItemCooldownEnds = Now + cooldownSeconds;
        }
        reward.AdsClaimed++;
        if (forceSave)
            Save().Forget();
        else
            SetDirty().Forget();
        return reward.AdsClaimed;
    }

    public static void SetDailyFreeClaimed(long cooldownSeconds) => ChangeIfLoaded(it =>
    {
        it.DailyShortReward ??= new();
        it.DailyShortReward.FreeClaimed = true;
        it.DailyShortReward.FreeItemCooldownEnds = Now + cooldownSeconds;
    });

    static DateTime ResetDate(long stored) => stored == 0 ? DateTime.MinValue : stored.ToUtcDateTime();
}
