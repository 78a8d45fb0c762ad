namespace Vistrel;

/// Plays a voice's own sound from its beginning.
public sealed class PlaySoundEffect(Voice audioSource) : ITriggerEffect
{
    public void Trigger() => audioSource.Play();
}
