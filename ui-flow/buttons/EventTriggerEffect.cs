namespace Vistrel;

/// Calls whatever is wanted.
public sealed class EventTriggerEffect(Action? action) : ITriggerEffect
{
    public void Trigger() => action?.Invoke();
}
