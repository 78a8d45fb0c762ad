namespace Vistrel;

/// Lets sparks, confetti or coins fly.
public sealed class ParticleTriggerEffect(Particles particles) : ITriggerEffect
{
    public void Trigger() => particles.Play();
}
