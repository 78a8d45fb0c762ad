namespace LiveOps;

/// Holds while an event runs and the player has unlocked it.
public sealed class EventActiveConfigCondition : ICondition
{
    public EventFeatureController? EventFeatureController { get; set; }
    public EventContent? EventContent { get; set; }

    public bool Evaluate() => EventContent is { } content && EventFeatureController?.IsFeatureActive(content.ContentId) == true && content.IsUnlocked;
}
