namespace Wendlow;

/// One raid. It waits at the service until the raided player's board has taken it in.
[Api(Collection)]
public sealed class WendlowAttackData
{
    public const string Collection = "attacks";

    public static List<string> FindFields => ["_id", "AttackerId", "PlayerId", "Local", "City", "Saved", "AttackRange", "created"];

    /// The service gives it, as it does the time.
    [JsonProperty("_id"), JsonConverter(typeof(MongoIdConverter))] public string? Id { get; set; }
    [JsonConverter(typeof(MongoIdConverter))] public string? AttackerId { get; set; }

    /// Who was raided.
    [JsonConverter(typeof(MongoIdConverter))] public string? PlayerId { get; set; }

    /// The local's place among those of the city.
    public int Local { get; set; }
    public int City { get; set; }

    /// Whether a shield has stopped the raid.
    public bool Saved { get; set; }

    /// Where the loss lies between the city's smallest, at 0, and its largest, at 1.
    public float AttackRange { get; set; }
    [JsonProperty("created"), JsonConverter(typeof(MongoTimestampConverter))] public long Created { get; set; }

    /// The cash that she really lost: she may have had less than the raid costs. Only her own report has it.
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public int? CashTaken { get; set; }

    public int LossBetween(int least, int most) => (int)MathF.Round(least + (most - least) * Math.Clamp(AttackRange, 0, 1));
}
