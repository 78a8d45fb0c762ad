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
        var place = Assets.Content.Cities.First(it => it.Id == (city ?? _city).CityId);
        Loop(_ambience = Sound.Shipped(place.Ambience));
        Loop(Sound.Shipped(Game.Chance.Pick(place.Music)));
    }

    public void StopCityAudio()
    {
        AudioManager.Instance.StopAudioClip(_ambience);
        AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music);
        _ambience = null;
    }

    static void Loop(Sound sound) => AudioManager.Instance.LoopAudioClip(sound, AudioConfigList.Music, CityFade, CityVolume);
}
