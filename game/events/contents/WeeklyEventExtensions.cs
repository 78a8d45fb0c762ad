namespace Wendlow;

/// Makes the game's schedules of the table that it shares with the service.
public static class WeeklyEventExtensions
{
    static readonly DateTime First = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    static readonly DateTime Last = new(2099, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static TimedFeatureSchedule Schedule(this WeeklyEvent weekly) =>
        new(enabled: true, First, Last, [new(weekly.Day, weekly.Hour, weekly.Hours)]) { Id = weekly.Name };
}
