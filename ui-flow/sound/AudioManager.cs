namespace Vistrel;

/// Plays sounds by their names, and keeps the player's volumes. Some views have a `Voice` of their own, to which these apply as well.
public sealed partial class AudioManager : MonoPersistentSingleton<AudioManager>
{
    /// Decibels.
    public const float AudioOn = 0, AudioOff = Mixer.Silence;

    readonly ItemViewPool<AudioObjectItemView> _players;

    /// Not the game's own chance: what is heard must not change how the dice fall.
    readonly Chance _chance = new(1);
    AudioConfigList? _config;
    Tween? _musicFade;

    public AudioManager() => _players = new(this, () => new());

    /// Asking too early is a mistake of the caller and is noted in the log.
    public bool Initialized
    {
        get
        {
            if (_config == null)
                Log.Error("AudioManager has not been initialized yet!");
            return _config != null;
        }
    }

    /// Decibels, kept on this machine.
    public float EffectsVolume
    {
        get => Volume(_config?.SfxMixerGroup);
        set => SetVolume(_config?.SfxMixerGroup, AudioConfigList.Effects, value);
    }

    public float MusicVolume
    {
        get => Volume(_config?.MusicMixerGroup);
        set
        {
            _musicFade?.Stop();
            SetVolume(_config?.MusicMixerGroup, AudioConfigList.Music, value);
        }
    }

    public bool SfxMuted => EffectsVolume == AudioOff;
    public bool MusicMuted => MusicVolume == AudioOff;

    public void Init(AudioConfigList data)
    {
        _config = data;
        Mixer.Boost(AudioConfigList.Music, data.MusicBoost);
        Mixer.Boost(AudioConfigList.Effects, data.EffectsBoost);
        // Hands what is stored to the mixer.
        EffectsVolume = EffectsVolume;
        MusicVolume = MusicVolume;
    }

    /// Full volume or none: what she had set between the two is forgotten.
    public void SfxState(bool state) => EffectsVolume = state ? AudioOn : AudioOff;

    public void MusicState(bool state) => MusicVolume = state ? AudioOn : AudioOff;

    public void TurnOnSfx() => SfxState(true);

    public void TurnOffSfx() => SfxState(false);

    public void TurnOnMusic() => MusicState(true);

    public void TurnOffMusic() => MusicState(false);

    /// Turns the music down until the next call: 1 is the player's own volume, 0 silence.
    public void SetMusicFade(float volumeRate) => FadeMusic(volumeRate, 0);

    public void FadeMusic(float volumeRate, float duration)
    {
        _musicFade?.Stop();
        var goal = AudioOff + (MusicVolume - AudioOff) * Math.Clamp(volumeRate, 0, 1);
        _musicFade = new(this, Mixer.Level(AudioConfigList.Music), goal, duration, level => Mixer.SetLevel(AudioConfigList.Music, level), Ease.Linear);
    }

    /// A pitch a little higher or lower each time, for what is heard many times in a row.
    public float PitchNear(float spread) => 1 + _chance.Spread(spread);

    public void PlayAudioClip(string audioObjectName, float fadeTime = 0, float pitch = 1)
    {
        if (Initialized && GetAudioObject(audioObjectName, out var audioObject))
            Play(audioObject, fadeTime, pitch);
    }

    /// In the default group and without a name, so it can only be stopped with its group.
    public void PlayAudioClip(Sound? audioClip, float fadeTime = 0, float pitch = 1, float volume = 1)
    {
        if (Initialized && audioClip != null)
            Play(new("", new AudioSourceConfig(() => audioClip) { MixerGroup = _config!.DefaultAudioMixerGroup, Volume = volume }), fadeTime, pitch);
    }

    /// The sound plays under the name of the clip, by which it can be stopped.
    public void PlayAudioClip(Sound? audioClip, string audioMixerGroup, float fadeTime = 0, float volume = 1, float pitch = 1) =>
        Play(audioClip, audioMixerGroup, fadeTime, volume, pitch, loop: false);

    public void LoopAudioClip(Sound? audioClip, string audioMixerGroup = AudioConfigList.Effects, float fadeTime = 0, float volume = 1, float pitch = 1) =>
        Play(audioClip, audioMixerGroup, fadeTime, volume, pitch, loop: true);

    /// A player that holds the sound for a caller who drives it herself and gives it back with `RemoveAudioObjectItemView`.
    public AudioObjectItemView? CreateAudioObjectItemView(string audioObjectName)
    {
        if (!Initialized || !GetAudioObject(audioObjectName, out var audioObject))
            return null;
        var player = _players.GetNewItemView();
        player.AddAudioObject(audioObject);
        return player;
    }

    public void RemoveAudioObjectItemView(string audioObjectName) => _players.GiveBack(PlayerOf(audioObjectName));

    /// Stops the sound that began first, if several of this name are playing.
    public void StopAudioClip(string? audioObjectName, float fadeTime = 0) => PlayerOf(audioObjectName)?.StopAudio(fadeTime);

    public void StopAudioClip(Sound? audioClip, float fadeTime = 0) => StopAudioClip(audioClip?.Name, fadeTime);

    public void PauseAudioClip(string? audioObjectName, bool value, float fadeTime = 0) => PlayerOf(audioObjectName)?.PauseAudio(value, fadeTime);

    public bool AudioIsPlaying(string? audioObjectName) => PlayerOf(audioObjectName)?.IsAudioPlaying() ?? false;

    public bool AudioIsPlaying(Sound? audioClip) => AudioIsPlaying(audioClip?.Name);

    public void StopAudioInGroup(string group, float fadeTime = 0)
    {
        foreach (var player in PlayersIn(group))
            player.StopAudio(fadeTime);
    }

    public bool AnyAudioInGroupPlaying(string group) => PlayersIn(group).Any(player => player.IsAudioPlaying());

    static float Volume(string? key) => key == null ? AudioOn : Preferences.Device.Float(key, AudioOn);

    static void SetVolume(string? key, string group, float value)
    {
        if (key != null)
            Preferences.Device.Set(key, value);
        Mixer.SetLevel(group, value);
    }

    void Play(Sound? clip, string group, float fadeTime, float volume, float pitch, bool loop)
    {
        if (Initialized && clip != null)
            Play(new AudioObject(clip.Name, new AudioSourceConfig(() => clip) { MixerGroup = group, Volume = volume, Loop = loop }), fadeTime, pitch);
    }

    void Play(AudioObject audioObject, float fadeTime, float pitch)
    {
        var player = _players.GetNewItemView();
        player.PlayAudio(audioObject, fadeTime, pitch, () => _players.GiveBack(player));
    }
}
