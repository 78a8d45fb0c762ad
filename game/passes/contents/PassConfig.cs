namespace Wendlow;

/// The ladder of the travel pass: a few tiers that repeat with growing goals, and those that close it.
/// `TiersAmount` counts them all, and the goals of `LastTiers` are raised like another loop.
public sealed class PassConfig
{
    const string Key = "pass_config";

    [JsonProperty("tiersAmount")] public long TiersAmount { get; set; }
    [JsonProperty("perLoopIncrement")] public long PerLoopIncrement { get; set; }
    [JsonProperty("tiersTemplate")] public List<PassTierItem>? TiersTemplate { get; set; }
    [JsonProperty("lastTiers")] public List<PassTierItem>? LastTiers { get; set; }

    public static PassConfig? GetFromFirebase() => FirebaseManager.GetRemoteConfigValue<PassConfig>(Key);
}
