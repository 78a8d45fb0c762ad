namespace Vistrel;

/// Sets off another effect after a while, also when the screen has closed meanwhile.
public sealed class DelayTriggerEffect(ITriggerEffect? childEffect, float delaySeconds) : ITriggerEffect
{
    public void Trigger() => TriggerLater().Forget();

    async Task TriggerLater()
    {
        await Game.Seconds(delaySeconds);
        childEffect?.Trigger();
    }
}
