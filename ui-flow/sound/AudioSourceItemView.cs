namespace Vistrel;

/// One clip of a sound: waits for its moment, fades in, and fades out at its end.
public sealed class AudioSourceItemView : Node
{
    /// Seconds. What goes on without end would click if it were cut off.
    const float ShortestFade = 0.1f;

    float _delay;
    float _volume = 1;
    bool _isPaused;
    bool _stopping;
    Tween? _fade;

    public AudioSourceItemView() => Add(AudioSource);

    public Voice AudioSource { get; } = new();

    /// From the call of `Play` until the last of it was heard.
    public bool AudioEventRunning { get; set; }

    public bool IsPlaying => AudioSource.Playing || _isPaused;

    public void Setup(AudioSourceConfig config)
    {
        Clear();
        AudioSource.Sound = config.Clip();
        AudioSource.Group = config.MixerGroup;
        AudioSource.Volume = _volume = config.Volume;
        AudioSource.Pitch = config.Pitch;
        AudioSource.Loop = config.Loop;
        _delay = config.Delay;
    }

    public void Play(float fadeTime, float pitch)
    {
        AudioEventRunning = true;
        AudioSource.Pitch = pitch;
        _stopping = false;
        Run(token => PlayToTheEnd(fadeTime, token));
    }

    public void Stop(float fadeTime)
    {
        StopAll();
        _stopping = true;
        _isPaused = false;
        Fade(0, AudioSource.Loop ? Math.Max(fadeTime, ShortestFade) : fadeTime).Then(() =>
        {
            AudioSource.Stop();
            AudioEventRunning = false;
        });
    }

    /// After a pause it goes on where it was, as loud as it was set up.
    public void Pause(bool value, float fadeTime)
    {
        if (value == _isPaused || _stopping)
            return;
        _isPaused = value;
        if (value)
            Fade(0, fadeTime).Then(AudioSource.Pause);
        else
        {
            AudioSource.Resume();
            Fade(_volume, fadeTime);
        }
    }

    public void Clear()
    {
        _fade?.Stop();
        _delay = 0;
        _isPaused = false;
        _stopping = false;
        AudioSource.Sound = null;
        AudioSource.Group = "";
        AudioSource.Loop = false;
        AudioSource.Pitch = 1;
        AudioSource.Volume = _volume = 1;
    }

    protected override void Disappeared()
    {
        _fade?.Stop();
        _isPaused = false;
        AudioEventRunning = false;
    }

    async Task PlayToTheEnd(float fadeTime, CancellationToken token)
    {
        await Game.Seconds(_delay, token);
        if (_isPaused)
            await Game.Until(() => !_isPaused, token);
        if (fadeTime > 0)
        {
            AudioSource.Volume = 0;
            Fade(_volume, fadeTime);
        }
        AudioSource.Play();
        if (fadeTime > 0 && !AudioSource.Loop)
        {
            var left = AudioSource.Sound!.Length / AudioSource.Pitch;
            await Game.Until(() => !_isPaused && (left -= Game.RealDelta) <= fadeTime, token);
            Fade(0, fadeTime);
        }
        await Game.Until(() => !IsPlaying, token);
        AudioEventRunning = false;
    }

    /// Sounds last as long at every speed of the game, and so do their fades.
    Tween Fade(float volume, float seconds)
    {
        _fade?.Stop();
        return _fade = new(this, AudioSource.Volume, volume, seconds, it => AudioSource.Volume = it, Ease.Linear, clock: Clock.Real);
    }
}
