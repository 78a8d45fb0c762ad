namespace Olvix;

/// Travels with a reminder: its key, and the start of the UTC day on which it was planned.
public readonly record struct NotificationData(string? Key, long UnixTimestamp);
