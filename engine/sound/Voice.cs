namespace Engine;

/// Plays sounds while it is shown. The clock of the play is its own, so a sound lasts as long without a sound card.
public sealed class Voice : Node
{
    readonly List<Playback> _over = [];
    Playback? _run;
    bool _paused;
    float _pitch = 1;

    public Sound? Sound { get; set; }

    public string Group { get; set; } = "";

    /// 0 to 1.
    public float Volume { get; set; } = 1;
    public bool Loop { get; set; }

    /// 1 is as recorded. It changes the speed as well.
    public float Pitch
    {
        get => _pitch;
        set
        {
            _run?.TurnTo(_paused ? 0 : value);
            _pitch = value;
        }
    }

    public bool Playing => !_paused && _run is { Over: false };

    /// From the beginning, whatever was playing.
    public void Play()
    {
        Stop();
        if (Shown && Sound is { Alive: true })
            _run = Begin(Sound, Loop);
    }

    public void PlayOver(Sound? sound)
    {
        if (Shown && sound is { Alive: true })
            _over.Add(Begin(sound, loop: false));
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    public void Stop()
    {
        _run?.Dispose();
        _run = null;
        _paused = false;
    }

    protected override void Update()
    {
        if (_run is { Over: true })
            Stop();
        _run?.Update(Loudness, _pitch);
        for (var i = _over.Count - 1; i >= 0; i--)
        {
            _over[i].Update(Loudness, _pitch);
            if (!_over[i].Over)
                continue;
            _over[i].Dispose();
            _over.RemoveAt(i);
        }
    }

    protected override void Disappeared()
    {
        Stop();
        _over.ForEach(run => run.Dispose());
        _over.Clear();
    }

    float Loudness => Math.Clamp(Volume, 0, 1) * Mixer.Gain(Group);

    Playback Begin(Sound sound, bool loop) => new(sound, loop, Loudness, _pitch);

    void SetPaused(bool paused)
    {
        if (_run == null || _paused == paused)
            return;
        _paused = paused;
        _run.TurnTo(paused ? 0 : _pitch);
        _run.Pause(paused);
    }

    sealed class Playback(Sound sound, bool loop, float volume, float speed) : IDisposable
    {
        readonly Tone? _tone = sound.Length > 0 ? Speaker.Current?.Start(sound, loop, volume, speed) : null;
        double _heard, _since = Game.RealTime;
        float _speed = speed;

        public bool Over => !loop && Heard >= sound.Length && _tone is not { Sounds: true };

        double Heard => _heard + (Game.RealTime - _since) * _speed;

        public void TurnTo(float speed)
        {
            _heard = Heard;
            _since = Game.RealTime;
            _speed = speed;
        }

        public void Update(float volume, float pitch) => _tone?.Update(volume, pitch);

        public void Pause(bool paused) => _tone?.Pause(paused);

        public void Dispose() => _tone?.Dispose();
    }
}
