namespace Engine;

/// The computer's own clock, which the player can set. It gives her date; what must be fair goes by the service's time.
public static class DeviceClock
{
    static readonly PerLoop<TimeSpan> Moved = new(() => TimeSpan.Zero);

    public static DateTime Utc => DateTime.UtcNow + (GameLoop.Exists ? Moved.Value : TimeSpan.Zero);

    public static DateTime Local => Utc.ToLocalTime();

    /// For tests and developers, who cannot wait for tomorrow.
    public static void Move(TimeSpan by) => Moved.Value += by;
}
