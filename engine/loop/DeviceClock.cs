using System.Runtime.CompilerServices;

namespace Engine;

/// The computer's own clock, which the player can set. It gives her date; what must be fair goes by the service's time.
public static class DeviceClock
{
    static readonly PerLoop<StrongBox<TimeSpan>> Moved = new(() => new());

    public static DateTime Utc => DateTime.UtcNow + (GameLoop.Exists ? Moved.Value.Value : TimeSpan.Zero);

    public static DateTime Local => Utc.ToLocalTime();

    /// For tests and developers, who cannot wait for tomorrow.
    public static void Move(TimeSpan by) => Moved.Value.Value += by;
}
