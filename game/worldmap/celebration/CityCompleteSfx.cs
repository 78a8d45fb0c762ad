/*
 * Adds three clips to the explosion sounds of the base class and plays each through the inherited
 * `Play`; the card's view calls these methods at set times of its clip, the last when the card
 * bursts.
 */
namespace Wendlow;

/// A completed city also has sounds for the card that fills.
public sealed class CityCompleteSfx : CompleteExplosionsAudio
{
    public Sound SliderLoadUpClip { get; init; } = Sound.Shipped("Slider");
    public Sound RevealClip { get; init; } = Sound.Shipped("Whoosh");
    public Sound GrowClip { get; init; } = Sound.Shipped("LevelUpProgress");

    public void PlaySliderAudio() => Play(SliderLoadUpClip);

    public void PlayRevealAudio() => Play(RevealClip);

    public void PlayGrowAudio() => Play(GrowClip, fadeTime: 1, volume: 0.3f, pitch: 0.5f);

    public void PlayCardFull()
    {
        PlayFanfare();
        PlayBomb1TopLayer();
    }
}
