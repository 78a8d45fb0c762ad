namespace Olvix;

/// What every player's document holds, whatever the game. The members' names are stored and never change.
[Api(DataKeys.Player)]
public class BaseUserData : ITypedObject
{
    public const string Collection = DataKeys.Player;

    [JsonProperty("_id"), JsonConverter(typeof(MongoIdConverter))] public string? PlayerId { get; set; }

    public string? FacebookId { get; set; }
    public string? AppleId { get; set; }
    public string? DiscordId { get; set; }
    public string? DiscordAccessToken { get; set; }
    public string? DiscordRefreshToken { get; set; }
    public string? AppleAccessToken { get; set; }
    public string? AppleRefreshToken { get; set; }

    public string? CountryCode { get; set; }
    public string? CountryName { get; set; }

    /// The week and the month that their scores belong to.
    public int WeeklyPeriod { get; set; }
    public int WeeklyScore { get; set; }
    public int MonthlyPeriod { get; set; }
    public int MonthlyScore { get; set; }

    public int PlayerScore { get; set; }

    /// Unix seconds, as in all dates of this class.
    public long PlayerScoreTimestamp { get; set; }
    public long LastSessionEnded { get; set; }

    [JsonProperty("useDevMode")] public bool UseDevMode { get; set; }

    [JsonConverter(typeof(MongoIdConverter))] public string? TeamId { get; set; }

    public bool NewsletterClaimed { get; set; }

    /// Where messages to this player can be sent. The game's own service delivers none.
    public List<string>? FirebaseTokens { get; set; }

    [JsonIgnore] public virtual string TypeName => GetType().Name;

    internal IReadOnlyList<UnreadMember> Unread { get; set; } = [];

    /// A plain choice of what to ask about other players; the service decides what they show. This game's questions have lists of their own.
    public static List<string> GetBasePlayerFindFields() =>
        ["_id", "FacebookId", "CountryCode", "CountryName", "PlayerScore", "WeeklyScore", "MonthlyScore", "TeamId"];
}
