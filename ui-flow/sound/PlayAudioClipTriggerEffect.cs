namespace Vistrel;

/// Plays a clip that has no name of its own in the game.
public sealed class PlayAudioClipTriggerEffect(Sound? audioClip, float volume = 0.5f) : ITriggerEffect
{
    public void Trigger() => AudioManager.Instance.PlayAudioClip(audioClip, volume: volume);
}
