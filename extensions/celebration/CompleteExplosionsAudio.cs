/*
 * Hands each clip from its own method through `Play` to the audio manager, all in the one `Group`,
 * so a celebration can time every sound separately.
 */
namespace Olvix;

/// The sounds of a celebration, one by one, for clips that call them at their own moments.
public class CompleteExplosionsAudio : Node
{
    public Sound Bomb1 { get; init; } = Sound.Shipped("Bang");
    public Sound Bomb1TopLayer { get; init; } = Sound.Shipped("BangSparkle");
    public Sound Bomb2 { get; init; } = Sound.Shipped("BangDeep");
    public Sound Fanfare { get; init; } = Sound.Shipped("Fanfare");
    public Sound Ring { get; init; } = Sound.Shipped("Ring");
    public string Group { get; init; } = AudioConfigList.Effects;

    /// <summary>
    /// Half as loud as the other clips, which keep the default volume of 1.
    /// </summary>
    public void PlayBomb1() => Play(Bomb1, volume: 0.5f);

    public void PlayBomb1TopLayer() => Play(Bomb1TopLayer);

    public void PlayBomb2() => Play(Bomb2);

    public void PlayFanfare() => Play(Fanfare);

    public void PlayRing() => Play(Ring);

    protected void Play(Sound clip, float fadeTime = 0, float volume = 1, float pitch = 1)
    {
        // Without a created manager the sound is dropped, not kept for later.
        if (AudioManager.IsCreated)
            AudioManager.Instance.PlayAudioClip(clip, Group, fadeTime, volume, pitch);
    }
}
