namespace Wendlow;

/// What this machine does with the game: its speed, its memory, and the reminders that wait.
/// A reminder shows only while another window is in front.
public sealed class DeviceDevMenuTab : DevMenuTabController
{
    static readonly float[] Qualities = [0, 0.5f, 0.7f, 1];

    public FPSDisplay FPSDisplay { get; set; } = null!;
    public AutomaticQualityController Quality { get; set; } = null!;

    public override List<DevMenuItem> CreateContent() =>
    [
        new DevMenuButtonItem(() => FPSDisplay.ShowFPS = !FPSDisplay.ShowFPS, "Show or hide the frame time"),
        new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal,
            [.. Qualities.Select(quality => new DevMenuButtonItem(() => Quality.Quality = quality, $"Quality {quality}"))]),
        new DevMenuButtonItem(App.WarnOfLowMemory, "Pretend that memory is low"),
        new DevMenuButtonItem(() => PushManager.SchedulePush("Trial", "Trial~This is a reminder.", DeviceClock.Local.AddSeconds(5)), "Remind me in 5 seconds"),
        new DevMenuButtonItem(LogReminders, "Write the waiting reminders to the log"),
    ];

    static void LogReminders()
    {
        foreach (var reminder in Scene.First<LocalNotifications>()?.Waiting ?? [])
            Log.Info($"{reminder.FireTime.ToLongSimpleDateString()} {reminder.Text}", "Reminder");
    }
}
