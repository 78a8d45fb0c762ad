namespace LiveOps;

/// A feature that begins on demand, and counts only once the player owns an item.
public class ActivatedEventFeatureSchedule : ActivatedFeatureSchedule, IUnlockableFeature
{
    [JsonProperty("_typeName")] public virtual string? UnlockItemType { get; set; }
}
