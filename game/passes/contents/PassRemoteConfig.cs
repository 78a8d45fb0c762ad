namespace Wendlow;

/// A grouped pass as the settings write it: a column for each group, a row for each level.
public sealed class PassRemoteConfig
{
    [JsonProperty("Graphics")] public PassGraphics? PassGraphics { get; set; }
    [JsonProperty("HighlightedConfigs")] public List<string>? HighlightedItemTypes { get; set; }
    [JsonProperty("Groups")] public List<PassTierGroup>? TierGroups { get; set; }
    [JsonProperty("Tiers")] public List<PassTierLevel?>? TierLevels { get; set; }

    public static PassRemoteConfig? Get(string typeName, string defaultJson) =>
        typeName + "_pass_config" is var key && FirebaseManager.HasRemoteConfigValue(key)
            ? FirebaseManager.GetRemoteConfigValue<PassRemoteConfig>(key)
            : Json.Read<PassRemoteConfig>(defaultJson);
}
