namespace Wendlow;

/// A player as her raider sees her.
public sealed class WendlowAttackUserData
{
    const string PushTitle = "Wendlow!";

    public static List<string> AttackFindFields =>
    [
        "_id", "Username", "UserProfileData", "CurrentJourney", "CurrentCityId", "Lifebuoys", "FirebaseTokens", "CurrentLanguage",
        "TrailmoorLeagueLevel", "TrailmoorLeagueSeasons", "TrailmoorLeagueBestScore",
    ];

    [JsonProperty("_id"), JsonConverter(typeof(MongoIdConverter))] public string? Id { get; set; }
    public string? Username { get; set; }
    public ProfileData? UserProfileData { get; set; }
    public JourneyData? CurrentJourney { get; set; }
    public int CurrentCityId { get; set; }
    public int Lifebuoys { get; set; }
    public List<string>? FirebaseTokens { get; set; }
    public string? CurrentLanguage { get; set; }

    /// The raids that wait for her; -1 when they could not be counted.
    public int Attacks { get; set; }

    /// Each raid that waits has used up a shield. If they could not be counted, she passes for saved here; the service stores what is true.
    [JsonIgnore] public bool Saved => Lifebuoys - Attacks > 0;

    /// None for a player whom the service does not know.
    public static async Task<WendlowAttackUserData?> GetAttackUser(string? userId)
    {
        if (userId == null)
            return null;
        var query = FindQuery.Build(BaseUserData.Collection, new() { ["_id"] = userId }, projection: AttackFindFields, limit: 1);
        if (await OlvixApi.Find<WendlowAttackUserData>(query) is not [var target, ..])
        {
            OlvixLogger.LogError($"Could not find players with id {userId}", customTags: nameof(WendlowAttackUserData));
            return null;
        }
        var raids = CountQuery.Build(WendlowAttackData.Collection, new() { [nameof(WendlowAttackData.PlayerId)] = "$id " + userId });
        var count = await OlvixApi.SendRequest(OlvixApi.BuildCustomRequest<int>(raids));
        target.Attacks = count.Success ? count.Data : -1;
        return target;
    }

    /// A new raid on her, whose loss is drawn here. `Attack` makes its own, and stores it.
    public WendlowAttackData GetAttackData(int local) => new()
    {
        AttackerId = OlvixApi.PlayerID,
        PlayerId = Id,
        City = GetCityId(),
        Local = local,
        Saved = Saved,
        AttackRange = Game.Chance.Float(),
    };

    /// 0 when nobody knows where she is: then she is no target.
    public int GetCityId() => CurrentCityId > 0 ? CurrentCityId : CurrentJourney?.CompletedBoards.LastOrDefault()?.BoardId ?? 0;

    /// True when the service has stored the raid. In the texts "[0]" stands for the raider's name.
    public async Task<bool> Attack(int local, string? attackPushText, string? savedPushText)
    {
        var request = OlvixApi.BuildSaveRequest(GetAttackData(local), WendlowAttackData.Collection);
        // Without a key the service makes a new record.
        request.DataKey = null;
        var stored = await OlvixApi.SendRequest(request) is { Success: true, Code: 0, Data: not null };
        if (stored && FirebaseTokens is [_, ..] && attackPushText != null && savedPushText != null)
            SendNotification(attackPushText, savedPushText).Forget();
        return stored;
    }

    /// `Attack` calls it by itself.
    public async Task SendNotification(string attackPushText, string savedPushText)
    {
        var type = Saved ? WendlowNotificationType.AttackedSaved : WendlowNotificationType.Attacked;
        var body = (Saved ? savedPushText : attackPushText).Replace("[0]", WendlowUserDataManager.UserName);
        Log.Info($"Sending notification: {PushTitle} - {body} to player on language {CurrentLanguage}");
        await WendlowManager.NotifyPlayer(Id ?? "", FirebaseTokens, type, PushTitle, body);
    }
}
