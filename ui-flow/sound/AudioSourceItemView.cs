namespace Vistrel;

/// One clip of a sound: waits for its moment, fades in, and fades out at its end.
public sealed class AudioSourceItemView : Node
{
    float _delay;
    Tween? _fade;

    public AudioSourceItemView() => Add(AudioSource);

    public Voice AudioSource { get; } = new();

    /// From the call of `Play` until the last of it was heard.
    public bool AudioEventRunning { get; private set; }

    public void Setup(AudioSourceConfig config)
    {
        _fade?.Stop();
        AudioSource.Sound = config.Clip();
        AudioSource.Group = config.MixerGroup;
        AudioSource.Volume = config.Volume;
        AudioSource.Loop = config.Loop;
        _delay = config.Delay;
    }

    public void Play(float fadeTime, float pitch)
    {
        AudioEventRunning = true;
        AudioSource.Pitch = pitch;
        Run(token => PlayToTheEnd(fadeTime, token));
    }

    public void Stop(float fadeTime)
    {
        StopAll();
        Fade(0, fadeTime).Then(() =>
        {
            AudioSource.Stop();
            AudioEventRunning = false;
        });
    }

    protected override void Disappeared()
    {
        _fade?.Stop();
        AudioEventRunning = false;
    }

    async Task PlayToTheEnd(float fadeTime, CancellationToken token)
    {
        await Game.Seconds(_delay, token);
        AudioSource.Play();
        if (fadeTime > 0)
        {
            var volume = AudioSource.Volume;
            AudioSource.Volume = 0;
            Fade(volume, fadeTime);
            if (!AudioSource.Loop)
            {
                await Game.Seconds(AudioSource.Sound!.Length / AudioSource.Pitch - fadeTime, token, Clock.Real);
                Fade(0, fadeTime);
            }
        }
        await Game.Until(() => !AudioSource.Playing, token);
        AudioEventRunning = false;
    }

    /// Sounds last as long at every speed of the game, and so do their fades.
    Tween Fade(float volume, float seconds)
    {
        _fade?.Stop();
        return _fade = new(this, AudioSource.Volume, volume, seconds, it => AudioSource.Volume = it, Ease.Linear, clock: Clock.Real);
    }
}
