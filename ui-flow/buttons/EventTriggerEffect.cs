/*
 * Lets a plain callback serve as an effect; null does nothing.
 */
namespace Vistrel;

public sealed class EventTriggerEffect(Action? action) : ITriggerEffect
{
    public void Trigger() => action?.Invoke();
}
