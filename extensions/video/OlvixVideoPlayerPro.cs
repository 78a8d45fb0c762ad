namespace Olvix;

/// Plays one film over the whole window: set a source, await `PrepareMedia`, `Play`, and await `Hide` when it has ended or failed.
/// Whoever gives up before playing destroys this node.
public sealed partial class OlvixVideoPlayerPro : Node2D
{
    /// A film is cut off after half a minute, whatever its file says.
    readonly MediaPlayer _mediaPlayer = new() { LongestSeconds = 30 };
    readonly VideoDisplay _videoRenderer = new() { FillsWindow = true };
    readonly Curtain _background = new(), _overlay = new();
    readonly Button _clickButton = new() { Anywhere = true, Active = false, Enabled = false };

    /// On a ground of its own, so that it can be read over any film.
    readonly Chip _skipHint = new() { Tone = Hues.Night.Fade(0.82f), Height = 72, Anchor = Anchor.Top, Offset = new(0, -Gaps.L) };
    Action? _clickAction;
    double _uncovered;

    public OlvixVideoPlayerPro()
    {
        _videoRenderer.Player = _mediaPlayer;
        _mediaPlayer.Events += OnMediaPlayerEvent;
        _clickButton.Clicked += () =>
        {
            // A click while it is still dark was meant for what was there before.
            if (Pointer.Means(_uncovered))
                _clickAction?.Invoke();
        };
        _clickButton.Add(_skipHint);
        Children = [_mediaPlayer, _background, _videoRenderer, _clickButton, _overlay];
    }

    public bool TransparentRendererBeforePlay { get; init; }
    public bool AllowSkip { get; init; }
    public bool OverlayOnAwake { get; init; }

    /// Seconds of every fade.
    public float FadeDuration { get; init; } = 1;

    /// Gives back what was fetched, and deletes the download, when the film has ended.
    public bool ReleaseAssetsOnDone { get; init; } = true;

    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }
    public bool IsPrepared { get; private set; }
    public int Frame => (int)_mediaPlayer.Frame;

    /// Only `Hide` changes it, to false; other fades of the overlay do not.
    public Trinary OverlayVisibilityState { get; private set; }

    /// Each callback comes at most once. A film that is paused goes on.
    public void Play(Action? onStarted = null, Action? onEnded = null, Action<string>? onFailed = null)
    {
        if (IsPlaying)
            return;
        _onStartedCallback = onStarted;
        _onEndedCallback = onEnded;
        _onFailedCallback = onFailed;
        // Nothing would ever happen, and the caller would wait for good.
        if (!Shown || !_mediaPlayer.Alive)
        {
            Fail("The player is not shown.");
            return;
        }
        FadeInBackground();
        if (IsPaused)
            _mediaPlayer.Play();
        else
            Run(PlayRoutine);
    }

    public void PlaySingleFrame() => Play(() => Freeze(0));

    public void PlayLastFrame() => Play(() => Freeze(_mediaPlayer.LastFrame));

    public void Pause()
    {
        _mediaPlayer.Pause();
        IsPlaying = false;
        IsPaused = true;
    }

    /// Covers the film and closes it, so that it ends like one that was watched.
    public void Stop()
    {
        EnableClicks(false);
        _clickAction = null;
        if (IsPlaying && Shown)
            Run(token => DisableComponents(_mediaPlayer.Close, token));
    }

    /// Fades out and destroys this node.
    public async Task Hide()
    {
        Stop();
        DestroyPlayer();
        _background.FadeOver(0, FadeDuration);
        _overlay.FadeOver(0, FadeDuration);
        OverlayVisibilityState = false;
        await Game.Seconds(FadeDuration, Game.RunToken);
        Destroy();
    }

    public void DestroyPlayer()
    {
        _mediaPlayer.Events -= OnMediaPlayerEvent;
        _mediaPlayer.Destroy();
        _videoRenderer.Destroy();
        _clickButton.Destroy();
    }

    public void SetCustomClickAction(Action action) => _clickAction = action;

    public void FadeInBackground() => _background.FadeOver(1, FadeDuration);

    public async Task SetOverlayVisible(bool visible, float duration, Action? onComplete = null, CancellationToken token = default)
    {
        _overlay.FadeOver(visible ? 1 : 0, duration);
        await Game.Seconds(duration, token);
        onComplete?.Invoke();
    }

    /// Covers the film with the overlay. Nothing is switched off.
    public Task DisableComponents(Action? onComplete = null, CancellationToken token = default) => SetOverlayVisible(true, FadeDuration, onComplete, token);

    protected override void Awake()
    {
        if (TransparentRendererBeforePlay)
            _videoRenderer.Alpha = 0;
        if (OverlayOnAwake)
            _overlay.FadeOver(1, 0);
    }

    protected override void Destroyed() => ReleaseAssetReferences();

    async Task PlayRoutine(CancellationToken token)
    {
        if (_isPreparing)
            await Game.Until(() => !_isPreparing, token);
        if (_videoClip == null && _media == null && _videoUrlSource == "")
        {
            Fail("No prepared media found.");
            return;
        }
        _overlay.FadeOver(1, 0);
        if (_videoClip != null)
            _mediaPlayer.Open(_videoClip);
        else
            _mediaPlayer.Open(_media != null ? _media.MediaPath : new(_videoFilePath ?? _videoUrlSource));
        // Only for films made for two eyes; flat ones are shown whole.
        _mediaPlayer.FallbackStereoPacking = StereoPacking.TopBottom;
        _mediaPlayer.Play();
        EnableClicks(true);
        _uncovered = Game.SeenTime + FadeDuration;
        _skipHint.Text = Terms.Get("Video/Skip");
        _skipHint.Active = AllowSkip;
        if (AllowSkip)
            SetCustomClickAction(Stop);
        IsPlaying = true;
    }

    void Freeze(int frame)
    {
        _mediaPlayer.SeekToFrame(frame);
        Pause();
    }

    void EnableClicks(bool enabled)
    {
        _clickButton.Enabled = enabled;
        _clickButton.Active = enabled;
    }

    /// Night over the whole window, clear at first. The newest fade holds.
    sealed class Curtain : Node2D
    {
        Tween? _fading;

        public Curtain() => Alpha = 0;

        protected override bool FadesItself => true;

        public void FadeOver(float alpha, float seconds)
        {
            _fading?.Stop();
            _fading = this.FadeTo(alpha, seconds);
        }

        protected override void Draw(SKCanvas canvas) => canvas.DrawRect(SKRect.Inflate(Area, 4000, 4000), Brush.Fill(Hues.Night.Fade(Alpha)));
    }
}
