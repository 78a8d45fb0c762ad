namespace Wendlow;

/// Seeds that hold for one day of the player's own calendar. They are stored with her, so the arithmetic must never change.
public static class DaySeed
{
    const int Range = 10_000;

    public static DateTime NextRefreshTime => DeviceClock.Local.GetNextDay();

    /// A day goes by the date of the midnight that ends it.
    public static int Today(string name) => Mix(NextRefreshTime.GetDateInt(), name);

    /// It may be negative.
    public static int Mix(int seed, string name) => unchecked(seed * name.GetStableHashCode()) % Range;
}
