namespace Wendlow;

/// What a message to another player is about.
public sealed record WendlowNotificationData(WendlowNotificationType NotificationType);

/// Travels as its number.
public enum WendlowNotificationType
{
    Attacked = 1,
    AttackedSaved = 2,
    Other = 3,
}
