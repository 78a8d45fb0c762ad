namespace Wendlow;

/// Her longest daily streak. Frozen days count too.
public sealed class LongestStreakStats() : RecordStats("ProfileStats/LongestStreak", user => user?.DailyStreakData?.LongestStreak);
