namespace Wendlow;

/// What this game keeps of a team. The properties' names are stored.
public sealed class WendlowTeamData : BaseTeamData, ITypedObject
{
    /// Which badge it has.
    public int Avatar { get; set; }
    public string? Description { get; set; }
    public long CountryChangedTimestamp { get; set; }

    /// The oldest first.
    public List<TeamLogEntryData> TeamLogEntries { get; set; } = [];

    [JsonIgnore] public string TypeName => nameof(WendlowTeamData);

    public static List<string> GetTeamFindFields() => [.. GetBaseTeamFindFields(), "Avatar", "Description", "CountryChangedTimestamp", "TeamLogEntries"];

    /// What lists of members and rankings show of a player; "teams" is her team, joined to the row.
    /// Of others the service gives only what its `PublicMembers` name, whatever is asked for here.
    public static List<string> GetPlayerFindFields() =>
    [
        "_id", "FacebookId", "CountryCode", "CountryName", "PlayerScore", "WeeklyScore", "MonthlyScore", "PurchasedPassExpiresAt", "Username",
        "UserProfileData.ProfileColorIndex", "UserProfileData.ProfileAvatarIndex", "UserProfileData.EquippedSouvenirs", "UserProfileData.FavouriteSouvenir",
        "teams.Name", "teams.Avatar", "TeamId", "DailyStreakData.CurrentStreak", "PlayerScoreTimestamp", "LastSessionEnded",
        "TrailmoorLeagueLevel", "TrailmoorLeagueSeasons", "TrailmoorLeagueBestScore",
    ];
}
