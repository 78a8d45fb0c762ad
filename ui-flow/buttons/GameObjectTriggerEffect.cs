namespace Vistrel;

/// Keeps an effect in a view, for clips and events that look for it there.
public sealed class GameObjectTriggerEffect(ITriggerEffect? triggerEffect) : Node
{
    public void TriggerEffect() => triggerEffect?.Trigger();
}
