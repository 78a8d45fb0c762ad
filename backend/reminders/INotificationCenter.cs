namespace Olvix;

/// Whoever shows notices to the player at a later time.
public interface INotificationCenter
{
    bool HasPermission { get; }

    /// The `IntentData` of the notice that has started the program, if one has.
    string? LaunchIntentData { get; }

    void RegisterChannel(NotificationChannel channel);

    void RequestPermission();

    /// Returns the number by which it can be cancelled.
    int Send(LocalNotification notification, string channelId);

    void Cancel(int id);
}

/// A kind of notices: of usual importance, without badge, light or vibration.
public sealed record NotificationChannel(string Id, string Name, string Description);

/// `FireTime` is local time. A desktop shows an icon of its own instead of the two that are named here.
public sealed record LocalNotification(string Title, string Text, string SmallIcon, string LargeIcon, DateTime FireTime, string IntentData);
