namespace Wendlow;

/// The sounds of a completed city, one by one, for the clip that calls them at its own moments.
public sealed class CityCompleteSfx : Node
{
    public Sound SliderLoadUpClip { get; init; } = Sound.Shipped("Slider");
    public Sound RevealClip { get; init; } = Sound.Shipped("Whoosh");
    public Sound GrowClip { get; init; } = Sound.Shipped("LevelUpProgress");
    public Sound Ring { get; init; } = Sound.Shipped("Ring");
    public Sound Bomb1TopLayer { get; init; } = Sound.Shipped("BangSparkle");
    public Sound Fanfare { get; init; } = Sound.Shipped("Fanfare");
    public string Group { get; init; } = AudioConfigList.Effects;

    public void PlaySliderAudio() => Play(SliderLoadUpClip);

    public void PlayRevealAudio() => Play(RevealClip);

    public void PlayGrowAudio() => Play(GrowClip, fadeTime: 1, volume: 0.3f, pitch: 0.5f);

    public void PlayRing() => Play(Ring);

    public void PlayCardFull()
    {
        Play(Fanfare);
        Play(Bomb1TopLayer);
    }

    void Play(Sound clip, float fadeTime = 0, float volume = 1, float pitch = 1)
    {
        if (AudioManager.IsCreated)
            AudioManager.Instance.PlayAudioClip(clip, Group, fadeTime, volume, pitch);
    }
}
