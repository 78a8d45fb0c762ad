/*
 * Gives a profile view the same record whether the player is the one playing here or somebody
 * else. `GetLocalPlayer` fills it from the loaded document without asking the service, while
 * `GetPlayer` fetches one document by its id and lets JSON fill the members. `FindFields` limits
 * what that request brings, so a member shown for both must stand in the list, among the
 * properties and in `GetLocalPlayer`.
 */
namespace Wendlow;

/// As much of a player as her profile shows. `SD` is said of the far places, and `KOTH` counts how often her team has won there.
public sealed class WendlowProfileUserData
{
    /// <summary>
    /// These are the stored names, so the id stands as `_id`. A property that is missing here, as
    /// `RivalQuestionsAnswered` is, keeps its default of 0 for a fetched player.
    /// </summary>
    public static List<string> FindFields =>
    [
        "_id", "Username", "Currencies", "UserProfileData", "CurrentJourney", "DailyStreakData", "CurrentCityId", "CountryCode", "CountryName",
        "PlayerScore", "TeamId", "PurchasedPassExpiresAt", "CityQuestionsAnswered", "SDHighestScore", "SDTotalJump", "SDTotalKOTH",
        "TrailmoorLeagueLevel", "TrailmoorLeagueSeasons", "TrailmoorLeagueBestScore",
    ];

    [JsonProperty("_id"), JsonConverter(typeof(MongoIdConverter))] public string? Id { get; set; }
    public string? CountryCode { get; set; }
    public string? CountryName { get; set; }
    public int PlayerScore { get; set; }
    public int CityQuestionsAnswered { get; set; }

    /// Only known of herself.
    public int RivalQuestionsAnswered { get; set; }

    public int SDHighestScore { get; set; }
    public int SDTotalJump { get; set; }
    public int SDTotalKOTH { get; set; }
    public string? Username { get; set; }
    public int TrailmoorLeagueLevel { get; set; }
    public int TrailmoorLeagueSeasons { get; set; }
    public int TrailmoorLeagueBestScore { get; set; }

    public JObject? Currencies { get; set; }
    public ProfileData? UserProfileData { get; set; }
    public WendlowDailyStreakData? DailyStreakData { get; set; }
    public JourneyData? CurrentJourney { get; set; }
    public int CurrentCityId { get; set; }
    [JsonConverter(typeof(MongoIdConverter))] public string? TeamId { get; set; }
    public long PurchasedPassExpiresAt { get; set; }

    /// The player herself, with the records of her document and not copies of them.
    public static WendlowProfileUserData GetLocalPlayer()
    {
        // Reads `Data` without the `HasData` check that `UserData` makes, so the document must be
        // loaded by now.
        var own = WendlowUserDataManager.Data;
        // `CurrentPages` first copies the pages into the document, so counts changed since the
        // last save are in `Currencies` too. Changing a shared record such as `UserProfileData`
        // through this object changes the document without marking it for storing.
        return new()
        {
            Id = own.PlayerId,
            Username = own.Username,
            Currencies = WendlowUserDataManager.CurrentPages(),
            UserProfileData = own.UserProfileData,
            CurrentJourney = own.CurrentJourney,
            DailyStreakData = own.DailyStreakData,
            CurrentCityId = own.CurrentCityId,
            CountryCode = own.CountryCode,
            CountryName = own.CountryName,
            PlayerScore = own.PlayerScore,
            TeamId = own.TeamId,
            PurchasedPassExpiresAt = own.PurchasedPassExpiresAt,
            CityQuestionsAnswered = own.CityQuestionsAnswered,
            RivalQuestionsAnswered = own.RivalQuestionsAnswered,
            SDHighestScore = own.SDHighestScore,
            SDTotalJump = own.SDTotalJump,
            SDTotalKOTH = own.SDTotalKOTH,
            TrailmoorLeagueLevel = own.TrailmoorLeagueLevel,
            TrailmoorLeagueSeasons = own.TrailmoorLeagueSeasons,
            TrailmoorLeagueBestScore = own.TrailmoorLeagueBestScore,
        };
    }

    /// None for a player whom the service does not know.
    public static async Task<WendlowProfileUserData?> GetPlayer(string playerId)
    {
        // The id is the only condition, and no two documents share one, so a single record is
        // enough.
        var query = FindQuery.Build(BaseUserData.Collection, [], [new() { Key = "_id", Values = [playerId] }], FindFields, limit: 1);
        var reply = await OlvixApi.SendRequest(OlvixApi.BuildFindRequest<WendlowProfileUserData>(query));
        // A success without items gives null silently; a failed request gives null as well, but is
        // logged.
        if (reply.Success)
            return reply.Data?.Items?.FirstOrDefault();
        OlvixLogger.LogError($"Could not find player with id {playerId}", customTags: nameof(WendlowProfileUserData));
        return null;
    }

    public override string ToString() => $"id: {Id}, Username: {Username}, City Id; {CurrentCityId}";
}
