namespace Wendlow;

/// What is heard while the player is in a city.
partial class BoardViewController
{
    const float CityVolume = 0.075f, CityFade = 0.5f;

    Sound? _ambience;

    /// The city's streets can be heard, and one of its tunes.
    public void StartCityAudio(CityConfig? city = null)
    {
        StopCityAudio();
        var place = city ?? _city;
        _ambience = place.AmbienceLoopClip;
        if (_ambience != null)
            Loop(_ambience);
        if (place.MusicClips.Count > 0)
            Loop(Game.Chance.Pick(place.MusicClips));
    }

    public void StopCityAudio()
    {
        AudioManager.Instance.StopAudioClip(_ambience);
        AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music);
        _ambience = null;
    }

    static void Loop(Sound sound) => AudioManager.Instance.LoopAudioClip(sound, AudioConfigList.Music, CityFade, CityVolume);
}
