namespace Wendlow;

/// Starts and stops an effect, for clips and buttons.
public sealed class TriggerParticle(Particles particles) : Node
{
    public void PlayParticle() => particles.Play();

    public void StopParticle() => particles.Stop();
}
