namespace Wendlow;

/// The kinds of news that the player can switch off. Her choice is remembered under these names.
public enum TeamLogsFilter
{
    TeamUpdates,
    TravelUpdates,
    MajorAchievements,
    MinorAchievements,
}
