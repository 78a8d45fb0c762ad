namespace Vistrel;

/// Plays one sound of the game, with all its clips, and is free again when the last of them has ended.
public sealed class AudioObjectItemView : View
{
    readonly ItemViewPool<AudioSourceItemView> _sources;
    bool _freesItself;

    public AudioObjectItemView() => _sources = new(this, () => new());

    /// Empty while the player is free or fades away on its way there.
    public string ActiveAudioObjectName { get; private set; } = "";
    public string ActiveAudioObjectMixerGroup { get; private set; } = "";

    public IReadOnlyList<AudioSourceItemView> GetAudioSources() => _sources.GetItemViews();

    /// Takes this sound in place of the one before, and does not play it yet.
    public void AddAudioObject(AudioObject audioObject)
    {
        ActiveAudioObjectName = audioObject.TypeName;
        ActiveAudioObjectMixerGroup = audioObject.AudioConfig.MixerGroup;
        _sources.SetForEach(audioObject.AudioConfig.AudioSourceConfigs, (config, source) => source.Setup(config));
    }

    public void PlayAudio(AudioObject audioObject, float fadeTime, float pitch, Action onStopped)
    {
        AddAudioObject(audioObject);
        _freesItself = true;
        foreach (var source in GetAudioSources())
            source.Play(fadeTime, pitch);
        Run(async token =>
        {
            await Game.Until(() => !IsAudioPlaying(), token);
            foreach (var source in GetAudioSources())
                source.Clear();
            onStopped();
        });
    }

    public void StopAudio(float fadeTime)
    {
        // The same sound may begin anew while this one still fades. A player that somebody holds is given back by its name.
        if (_freesItself)
            ForgetSound();
        foreach (var source in GetAudioSources())
            source.Stop(fadeTime);
    }

    public void PauseAudio(bool value, float fadeTime)
    {
        foreach (var source in GetAudioSources())
            source.Pause(value, fadeTime);
    }

    public bool IsAudioPlaying() => GetAudioSources().Any(source => source.AudioEventRunning);

    protected override void Disappeared() => ForgetSound();

    void ForgetSound()
    {
        _freesItself = false;
        ActiveAudioObjectName = "";
        ActiveAudioObjectMixerGroup = "";
    }
}
