namespace Wendlow;

/// On which days in a row the daily question was answered. A day is a number such as 250105 for 5 January 2025.
public sealed class WendlowDailyStreakData
{
    public int CurrentStreak { get; set; }
    public int LongestStreak { get; set; }
    public int LastStreakDate { get; set; }
    public int LastSeenDate { get; set; }

    /// Days with a digit or two behind them, which tell how the day was won.
    public List<int> CompletedDays { get; set; } = [];

    /// The last day of the streak for which a freeze was offered.
    [JsonProperty("freezeOfferDate")] public int FreezeOfferDate { get; set; }
}
