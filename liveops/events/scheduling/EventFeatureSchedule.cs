namespace LiveOps;

/// A calendar that counts only once the player owns an item. The game's own schedules name none: their contents do.
public class EventFeatureSchedule : TimedFeatureSchedule, IUnlockableFeature
{
    [JsonProperty("_typeName")] public virtual string? UnlockItemType { get; set; }
}
