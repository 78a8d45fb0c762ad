namespace Wendlow;

/// The most days in a row on which she has answered the daily question.
public sealed class LongestStreakStats() : RecordStats("ProfileStats/LongestStreak", user => user?.DailyStreakData?.LongestStreak);
