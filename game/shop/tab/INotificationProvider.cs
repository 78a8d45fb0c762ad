namespace Wendlow;

/// Tells a badge what waits for the player here.
public interface INotificationProvider
{
    (string? Text, bool Shown) GetNotificationAlert();

    int GetNotificationCount();
}
