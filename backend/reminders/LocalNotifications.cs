namespace Olvix;

/// Notices on the desktop, while the game runs in the background. What falls due while the player plays, or after she has quit, is not shown.
public sealed class LocalNotifications : Node, INotificationCenter
{
    readonly Dictionary<int, LocalNotification> _waiting = [];
    readonly HashSet<string> _channels = [];

    public IEnumerable<LocalNotification> Waiting => _waiting.Values.OrderBy(notification => notification.FireTime);

    public bool HasPermission { get; private set; }

    /// No notice outlives the program, so none starts it.
    public string? LaunchIntentData => null;

    public void RegisterChannel(NotificationChannel channel) => _channels.Add(channel.Id);

    public void RequestPermission() => HasPermission = true;

    public int Send(LocalNotification notification, string channelId)
    {
        // Numbers of earlier starts are still cancelled, so they must not come again.
        var id = Guid.NewGuid().GetHashCode();
        if (_channels.Contains(channelId))
            _waiting[id] = notification;
        return id;
    }

    public void Cancel(int id) => _waiting.Remove(id);

    protected override void Appeared() => Every(1, ShowDue, Clock.Real);

    void ShowDue()
    {
        // After a long sleep a reminder is due together with its repetitions.
        HashSet<string>? shown = null;
        foreach (var (id, notification) in _waiting)
            if (notification.FireTime <= DeviceClock.Local && _waiting.Remove(id) && !App.Focused && (shown ??= []).Add(notification.Text))
                Desktop.Notify(notification.Title, notification.Text);
    }
}
