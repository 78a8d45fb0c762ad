namespace Wendlow.Server;

/// The world counts in Unix seconds. Only a gift is stamped in milliseconds.
static class Seconds
{
    public const long Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    public static DateTimeOffset Time(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds);
}
