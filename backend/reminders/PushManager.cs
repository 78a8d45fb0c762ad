/*
 * Plans reminders under keys and remembers, for each, the number by which the notification centre
 * can cancel it. `Init` has to come first: until then scheduling and cancelling only log an error.
 * `SchedulePush` cancels what the key had, sends the first notice and its repetitions, and saves
 * the numbers in the device preferences, from which `Load` brings them back. Being shown does not
 * take an entry out of the map.
 */
namespace Olvix;

/// Reminders that the game plans for its own player. A key has one at a time, with its repetitions.
public static class PushManager
{
    public const string PushNotificationsEnabledPrefKey = "PushNotificationsEnabled";
    public const string ScheduledPushedPrefKey = "ScheduledPushes";

    /// Hours of the local clock between which no repetition comes.
    const int Night = 23, Morning = 8;

    static readonly PerRun<INotificationCenter> OwnCenter = new(() => Scene.Kept.Add(new LocalNotifications()));
    static readonly PerRun<Setup?> OwnSetup = new(() => null);
    static readonly PerRun<Dictionary<string, int>> ScheduledPushes = new(Load);

    public static INotificationCenter Center { get => OwnCenter.Value; set => OwnCenter.Value = value; }

    public static bool Initialized => OwnSetup.Value != null;

    /// <summary>
    /// On as long as nothing is stored. Switching off goes through `CancelAll`; switching on again
    /// plans nothing by itself.
    /// </summary>
    public static bool Enabled
    {
        get => Preferences.Device.Int(PushNotificationsEnabledPrefKey, 1) == 1;
        set
        {
            Preferences.Device.Set(PushNotificationsEnabledPrefKey, value ? 1 : 0);
            if (!value)
                CancelAll();
        }
    }

    /// <summary>
    /// The channel is registered with the centre in use at this moment, so another `Center` has to
    /// be set before. Later calls change nothing.
    /// </summary>
    public static void Init(string channelId, string channelName, string channelDescription, string smallIcon, string largeIcon)
    {
        if (Initialized)
            return;
        Center.RegisterChannel(new(channelId, channelName, channelDescription));
        if (!Center.HasPermission)
            Center.RequestPermission();
        OwnSetup.Value = new(channelId, smallIcon, largeIcon);
    }

    /// `time` is local. "Title~text" gives the notice a title of its own. A repetition that is moved out of the night moves the later ones too.
    public static void SchedulePush(string key, string message, DateTime time, IReadOnlyList<float>? repetitionsAfterHours = null)
    {
        if (!IsReadyFor("scheduling"))
            return;
        CancelWithRepetitions(key);
        SchedulePushInternal(key, message, time);
        var before = 0f;
        foreach (var (repetition, hours) in (repetitionsAfterHours ?? []).Index())
        {
            // `hours` counts from the first notice, so only the difference is added. After a
            // notice at 22:00, repetitions of 2 and 26 hours give midnight, moved to 8:00, and
            // then 8:00 a day later.
            time = OutOfTheNight(time.AddHours(hours - before));
            before = hours;
            SchedulePushInternal(GetRepetitionKey(key, repetition), message, time);
        }
        Save();
    }

    /// The repetitions go in any case.
    public static void CancelPush(string key, bool cancelRepetitions = true)
    {
        if (!IsReadyFor("canceling"))
            return;
        var planned = ScheduledPushes.Value.Count;
        CancelWithRepetitions(key);
        if (ScheduledPushes.Value.Count != planned)
            Save();
    }

    public static void CancelAll()
    {
        // The keys are copied because `CancelPush` removes entries. A repetition that went with
        // its main key finds nothing left when its own turn comes.
        foreach (var key in ScheduledPushes.Value.Keys.ToArray())
            CancelPush(key);
    }

    /// Also true of one that has been shown.
    public static bool IsScheduled(string key) => ScheduledPushes.Value.ContainsKey(key);

    /// True when a reminder has started the program, which none does on a desktop.
    public static bool CheckIfAppLaunchedFromNotification(out NotificationData notificationData)
    {
        notificationData = default;
        if (Center.LaunchIntentData is not { } intentData)
            return false;
        Log.Info($"Notification data: {intentData}");
        notificationData = Json.Read<NotificationData>(intentData);
        return true;
    }

    static string GetRepetitionKey(string key, int repetition) => $"{key}_rep{repetition}";

    static DateTime OutOfTheNight(DateTime time) =>
        time.Hour >= Night ? time.GetNextDay().AddHours(Morning) : time.Hour < Morning ? time.Date.AddHours(Morning) : time;

    static bool IsReadyFor(string work)
    {
        if (!Initialized)
            Log.Error($"PushManager needs to be initialized before {work} pushes. Please call Init first.");
        return Initialized;
    }

    static void SchedulePushInternal(string key, string message, DateTime time)
    {
        // A time that has passed sends nothing, yet `SchedulePush` still counts the repetitions
        // from it.
        if (!Enabled || time < DeviceClock.Local)
            return;
        var setup = OwnSetup.Value!;
        var data = Json.Write(new NotificationData(key, DeviceClock.Utc.Date.ToUTCUnixTimestamp()));
        // Only a single "~" divides: "Hello~Come back" has the title "Hello", while a text with
        // two of them is shown whole under the game's name.
        var (title, text) = message.Split('~') is [var head, var body] ? (head.Trim(), body.Trim()) : (App.Name, message);
        ScheduledPushes.Value[key] = Center.Send(new(title, text, setup.SmallIcon, setup.LargeIcon, time, data), setup.ChannelId);
    }

    /// Repetitions whose time had passed were never planned, so their numbers may have gaps.
    static void CancelWithRepetitions(string key)
    {
        var repetition = key + "_rep";
        // "energy" takes "energy_rep0" and "energy_rep12" along, but not "energy_report". A
        // `Dictionary` allows `Remove` while it is being enumerated. Saving is left to the caller.
        foreach (var (each, id) in ScheduledPushes.Value)
            if (each == key || each.StartsWith(repetition, StringComparison.Ordinal) && each[repetition.Length..].All(char.IsAsciiDigit))
            {
                Center.Cancel(id);
                ScheduledPushes.Value.Remove(each);
            }
    }

    static void Save()
    {
        Preferences.Device.Set(ScheduledPushedPrefKey, Json.Write(ScheduledPushes.Value));
        Preferences.Device.Save();
    }

    static Dictionary<string, int> Load()
    {
        try
        {
            return Json.Read<Dictionary<string, int>>(Preferences.Device.Text(ScheduledPushedPrefKey) ?? "{}");
        }
        catch (Exception e) when (e is JsonException or OverflowException)
        {
            // An unreadable text counts as no reminders, so the game still starts, but earlier
            // ones can no longer be cancelled by key.
            return [];
        }
    }

    sealed record Setup(string ChannelId, string SmallIcon, string LargeIcon);
}
