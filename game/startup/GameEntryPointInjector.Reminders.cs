/*
 * Schedules reminders when the game loses focus and withdraws the dice and life buoy ones when it
 * returns. SchedulePush gathers them all, and works out times through WhenFull and ToDeviceTime,
 * because the service's clock and the device's may differ. It reads the economy, the offers and
 * _starDestinations, which earlier steps of the start fill.
 */
using System.Globalization;

namespace Wendlow;

/// What calls the player back while the game stands in the background.
partial class GameEntryPointInjector
{
    // Two are misspelt, and stay so: they are stored.
    const string DailyRewardPush = "DailyRewardPush", DicePush = "DICES_FULL", LifeBuoyPush = "LifeBouyPush", LastLifeBuoyPush = "LastLifeBouyPush";

    /// <summary>
    /// Goes with the daily gift and dice reminders. The life buoy and destination ones are
    /// scheduled without it.
    /// </summary>
    static readonly float[] RepetitionHours = [1, 12, 24, 48, 72];

    public override void OnApplicationFocus(bool focus)
    {
        if (!focus)
        {
            SchedulePush();
            return;
        }
        PushManager.CancelPush(DicePush);
        PushManager.CancelPush(LifeBuoyPush);
    }

    static void StartReminders()
    {
        PushManager.Init("wdlo_notifications", "Wendlow Notifications", "Game notifications", "icon_0", "icon_1");
        // The game is open now, so a dice reminder left from an earlier run is withdrawn, as on a
        // return to focus.
        PushManager.CancelPush(DicePush);
    }

    /// The service's clock says how long it is until then, the player's own when that is.
    static DateTime ToDeviceTime(DateTime serviceTime) => (DeviceClock.Utc + (serviceTime - OlvixApi.AssumedBackendTime)).ToLocalTime();

    /// <summary>
    /// Only a start that still lies ahead, with a text to show, gets a reminder. If the service
    /// says 12:00, the start is 14:00 and the device says 12:05 UTC, it comes at 14:05 UTC, given
    /// in local time. The id in the key keeps the destinations apart.
    /// </summary>
    static void ScheduleOpening(SpecialDestinationBackendData destination)
    {
        if (destination.StartTime is long start && start > OlvixApi.AssumedBackendTime.ToUnixTimestamp() && destination.PushText is { Length: > 0 } text)
            PushManager.SchedulePush($"STAR_DESTINATION_OPEN_{destination.Id}", text, ToDeviceTime(DateTime.UnixEpoch.AddSeconds(start)));
    }

    void SchedulePush()
    {
        // A newcomer is not called back for what she does not have yet.
        if (assets.Offers.OfferFeatureController.IsFeatureActive(assets.Offers.DailyGiftsOffer.TypeName))
            PushManager.SchedulePush(DailyRewardPush, Terms.Get("DailyRewardPush"), WhenFull(assets.Items.DailyFreeItem, hoursIfFull: 24), RepetitionHours);
        // Destinations are announced only to a player who owns the team events unlock.
        if (EconomyInjector.Economy.AmountOf(assets.Items.TeamEventsUnlock) > 0)
            _starDestinations.ForEach(ScheduleOpening);
        PushManager.SchedulePush(DicePush, Terms.Get("DICES_FULL_PUSH"), WhenFull(assets.Items.Dice, hoursIfFull: 12), RepetitionHours);
        ScheduleLifeBuoyPush();
        ScheduleStreakPushes();
    }

    /// <summary>
    /// An item that is still recharging gives the moment it is full. One that is full already, or
    /// does not recharge with time, gives a moment the stated hours from now, such as 12 for dice.
    /// </summary>
    DateTime WhenFull(RechargableItemConfig config, int hoursIfFull) =>
        EconomyInjector.Economy.GetItem(config) is ITimeRechargingEconomyItem item && !config.IsFull(item)
            ? ToDeviceTime(config.TimeFull(item))
            : DeviceClock.Local.AddHours(hoursIfFull);

    void ScheduleLifeBuoyPush()
    {
        // With raids switched off, or a board that meets no others, a reminder already scheduled
        // is withdrawn as well.
        if (!FirebaseManager.GetRemoteConfigBoolValue("pvp_attack_enabled") || !assets.Home.Board.MeetsOthers)
        {
            PushManager.CancelPush(LifeBuoyPush);
            return;
        }
        var now = DeviceClock.Local.ToUnixTimestamp();
        var last = Preferences.Player.Long(LastLifeBuoyPush) ?? 0;
        // Zero or a negative setting falls back to 3600 seconds, so the interval is at least one
        // second.
        var interval = FirebaseManager.GetRemoteConfigIntValue("min_lifebuoy_push_interval") is >= 1 and var seconds ? seconds : 3600;
        var economy = EconomyInjector.Economy;
        // With an interval of 3600, a gap of exactly 3600 seconds is still too short and 3601 is
        // enough. The absolute value lets a clock that was set far back pass too, instead of
        // blocking reminders until it catches up. One life buoy of either kind is also reason
        // enough for none.
        if (Math.Abs(now - last) <= interval || economy.AmountOf(assets.Items.ShieldItemConfig) + economy.AmountOf(assets.Items.NoCapShieldItemConfig) >= 1)
            return;
        // The interval counts from scheduling, so a reminder withdrawn by a quick return uses it
        // up as well.
        Preferences.Player.Set(LastLifeBuoyPush, now.ToString(CultureInfo.InvariantCulture));
        PushManager.SchedulePush(LifeBuoyPush, Terms.Get("Raid/PushLifebuoys"), DeviceClock.Local.AddMinutes(5));
    }
}
