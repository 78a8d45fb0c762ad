namespace Engine;

public enum MediaEvent
{
    ReadyToPlay,
    Started,
    FirstFrameReady,
    Paused,
    Unpaused,
    FinishedPlaying,
    Closing,
    Error,
}

public enum MediaError
{
    None,
    LoadFailed,
    DecodeFailed,
}

/// How the pictures for the two eyes share a frame.
public enum StereoPacking
{
    None,
    TopBottom,
    LeftRight,
}

/// Opens a film and keeps its time. A `VideoDisplay` shows it.
public sealed class MediaPlayer : Node
{
    readonly Newest _openings = new();
    bool _open, _ownsFilm, _playing, _started;
    double _playedSeconds;
    Task<MediaError>? _opening;

    /// What comes of `Open` and the first `Play` is told later, when nodes update. Pausing, going on and closing are told inside their calls.
    public event Action<MediaPlayer, MediaEvent, MediaError>? Events;

    /// A film that plays for longer counts as finished.
    public float LongestSeconds { get; set; } = float.PositiveInfinity;

    /// What to assume of a stereo film whose file does not say. Drawn films are flat, and are shown whole.
    public StereoPacking FallbackStereoPacking { get; set; }

    public Film? Film { get; private set; }

    /// With its fraction: films are drawn between their frames as well.
    public double Frame { get; private set; }
    public int LastFrame => Film?.LastFrame ?? 0;

    public void Open(MediaPath? path)
    {
        Drop();
        _open = true;
        _opening = Load(path, _openings.Begin(this));
    }

    /// The film stays the caller's, who disposes it.
    public void Open(Film film)
    {
        Drop();
        _open = true;
        Film = film;
        _opening = Task.FromResult(MediaError.None);
    }

    /// Begins as soon as the film is there.
    public void Play()
    {
        var resumes = _started && !_playing;
        _playing = true;
        if (resumes)
            Tell(MediaEvent.Unpaused);
    }

    public void Pause()
    {
        if (!_playing)
            return;
        _playing = false;
        Tell(MediaEvent.Paused);
    }

    public void SeekToFrame(int frame) => Frame = Math.Clamp(frame, 0, LastFrame);

    public void Close()
    {
        if (!_open)
            return;
        Drop();
        Tell(MediaEvent.Closing);
    }

    protected override void Update()
    {
        if (_opening is { IsCompleted: true } opened)
        {
            _opening = null;
            var error = opened.IsCompletedSuccessfully ? opened.GetAwaiter().GetResult() : MediaError.DecodeFailed;
            Tell(error == MediaError.None ? MediaEvent.ReadyToPlay : MediaEvent.Error, error);
        }
        if (_opening != null || Film == null || !_playing)
            return;
        if (_started)
        {
            Advance(Film);
            return;
        }
        _started = true;
        Tell(MediaEvent.Started);
        Tell(MediaEvent.FirstFrameReady);
    }

    protected override void Destroyed() => Drop();

    /// By the game's clock, so that it waits when the machine stalls instead of jumping.
    void Advance(Film film)
    {
        _playedSeconds += Game.Delta;
        Frame = Math.Min(Frame + Game.Delta * film.FrameRate, LastFrame);
        if (Frame < LastFrame && _playedSeconds < LongestSeconds)
            return;
        _playing = false;
        Tell(MediaEvent.FinishedPlaying);
    }

    async Task<MediaError> Load(MediaPath? path, Func<bool> wanted)
    {
        if (path == null || await path.Read() is not { } bytes)
            return MediaError.LoadFailed;
        if (await Film.FromBytes(bytes) is not { } film)
            return MediaError.DecodeFailed;
        if (!wanted())
            film.Dispose();
        else
        {
            Film = film;
            _ownsFilm = true;
        }
        return MediaError.None;
    }

    void Drop()
    {
        if (_ownsFilm)
            Film?.Dispose();
        Film = null;
        _openings.Begin(this);
        _opening = null;
        _open = false;
        _ownsFilm = false;
        _playing = false;
        _started = false;
        _playedSeconds = 0;
        Frame = 0;
    }

    void Tell(MediaEvent what, MediaError error = MediaError.None) => Guard.Call(() => Events?.Invoke(this, what, error));
}
