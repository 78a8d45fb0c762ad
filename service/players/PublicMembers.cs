namespace Wendlow.Server;

/// What players may know of each other. All else is for its owner alone, also in a search: by searching, a secret could be read letter by letter.
static class PublicMembers
{
    public static readonly IReadOnlyList<string> Paths =
    [
        "_id", "Username", "CountryCode", "CountryName", "useDevMode", "PlayerScore", "PlayerScoreTimestamp",
        "WeeklyScore", "WeeklyPeriod", "MonthlyScore", "MonthlyPeriod", "UserProfileData", "CurrentJourney", "CurrentCityId",
        "CityQuestionsAnswered", "DailyStreakData.CurrentStreak", "DailyStreakData.LongestStreak", "TeamId", "LastSessionEnded",
        "PurchasedPassExpiresAt", "Lifebuoys", "CurrentLanguage",
        "SDHighestScore", "SDTotalJump", "SDTotalKOTH", "TrailmoorLeagueLevel", "TrailmoorLeagueSeasons", "TrailmoorLeagueBestScore",
        "Currencies.currencies", "Currencies.city_souvenirs", "Currencies.collectables",
    ];

    /// Others compute with these and rankings sort by them, where a text would stand above every number.
    public static readonly IReadOnlyList<string> Numbers =
    [
        "PlayerScore", "PlayerScoreTimestamp", "WeeklyScore", "WeeklyPeriod", "MonthlyScore", "MonthlyPeriod", "DailyStreakData.CurrentStreak",
        "CurrentCityId", "CityQuestionsAnswered", "LastSessionEnded", "PurchasedPassExpiresAt", "Lifebuoys",
        "SDHighestScore", "SDTotalJump", "SDTotalKOTH", "TrailmoorLeagueLevel", "TrailmoorLeagueSeasons", "TrailmoorLeagueBestScore",
        "DailyStreakData.LongestStreak", "UserProfileData.ProfileAvatarIndex", "UserProfileData.ProfileColorIndex",
    ];

    public static bool Contains(string field) => Paths.Any(it => IsWithin(field, it));

    /// Whether one of these members is a part of the other, or they are the same.
    public static bool Touch(string field, string other) => IsWithin(field, other) || IsWithin(other, field);

    static bool IsWithin(string field, string whole) =>
        field.StartsWith(whole, StringComparison.Ordinal) && (field.Length == whole.Length || field[whole.Length] == '.');
}
