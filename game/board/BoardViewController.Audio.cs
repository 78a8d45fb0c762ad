/*
 * Loops the ambience and one tune of the place where the player is, after fading out those of the
 * place before.
 */
namespace Wendlow;

partial class BoardViewController
{
    const float CityFade = 0.5f;

    Sound? _ambience;

    public void StartCityAudio(CityConfig? cityConfig = null)
    {
        // What was heard before fades out, or two tunes would play at once.
        StopCityAudio(CityFade);
        // A city that is passed in wins, then the special destination while she is at one, then
        // the current city.
        var place = cityConfig ?? (IsAtStarDestination ? Home.GetCurrentSpecialDestination() : null) ?? CurrentCityConfig;
        _ambience = place.AmbienceLoopClip;
        if (_ambience != null)
            Loop(_ambience);
        if (place.MusicClips.Count > 0)
            Loop(Game.Chance.Pick(place.MusicClips));
    }

    public void StopCityAudio() => StopCityAudio(fade: 0);

    void StopCityAudio(float fade)
    {
        AudioManager.Instance.StopAudioClip(_ambience, fade);
        // The tune is not remembered, so it is stopped through its group.
        AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music, fade);
        _ambience = null;
    }

    static void Loop(Sound sound) => AudioManager.Instance.LoopAudioClip(sound, AudioConfigList.Music, CityFade, AudioConfigList.MusicVolume);
}
