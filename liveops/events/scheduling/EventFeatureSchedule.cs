namespace LiveOps;

/// A calendar that counts only once the player owns an item.
public class EventFeatureSchedule : TimedFeatureSchedule, IUnlockableFeature
{
    [JsonProperty("_typeName")] public virtual string? UnlockItemType { get; set; }
}
