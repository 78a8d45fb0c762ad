/*
 * Plays the given particles each time it is triggered.
 */
namespace Vistrel;

public sealed class ParticleTriggerEffect(Particles particles) : ITriggerEffect
{
    public void Trigger() => particles.Play();
}
