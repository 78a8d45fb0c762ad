namespace Olvix;

/// What happens when the film starts, ends or fails.
partial class OlvixVideoPlayerPro
{
    bool _onStartedTrigger, _onFirstFrameReadyTrigger, _endHandled;
    Action? _onStartedCallback, _onEndedCallback;
    Action<string>? _onFailedCallback;

    public event Action? OnVideoStarted;

    /// Raised also when the film was skipped or cut off.
    public event Action? OnVideoEnded;

    public void OnMediaPlayerEvent(MediaPlayer mp, MediaEvent eventType, MediaError code)
    {
        Action? reaction = eventType switch
        {
            MediaEvent.ReadyToPlay => OnReadyToPlay,
            MediaEvent.Started => OnStarted,
            MediaEvent.FirstFrameReady => OnFirstFrameReady,
            MediaEvent.FinishedPlaying or MediaEvent.Closing => OnFinished,
            MediaEvent.Error => () => OnError(code),
            MediaEvent.Paused => OnPaused,
            MediaEvent.Unpaused => OnUnpaused,
            _ => null,
        };
        reaction?.Invoke();
    }

    public void OnReadyToPlay() => IsPrepared = true;

    public void OnStarted()
    {
        _onStartedTrigger = true;
        OnCustomStarted();
    }

    public void OnFirstFrameReady()
    {
        _onFirstFrameReadyTrigger = true;
        OnCustomStarted();
    }

    /// `Pause` has noted it already.
    public void OnPaused() { }

    public void OnUnpaused()
    {
        IsPlaying = true;
        IsPaused = false;
    }

    /// The film is uncovered only when it runs and has a picture.
    public void OnCustomStarted()
    {
        if (!_onStartedTrigger || !_onFirstFrameReadyTrigger)
            return;
        if (!IsPaused)
            Run(token => SetOverlayVisible(false, FadeDuration, token: token));
        IsPaused = false;
        _videoRenderer.Alpha = 1;
        Guard.CallAll(OnVideoStarted);
        Guard.CallAll(Take(ref _onStartedCallback));
    }

    public void OnError(MediaError code)
    {
        RemoveDamagedDownload();
        Fail(code.ToString());
    }

    /// Only the first end counts, since this node plays one film.
    public void OnFinished()
    {
        if (_endHandled)
            return;
        _endHandled = true;
        ForgetStart();
        IsPlaying = false;
        IsPaused = false;
        ReleaseAssetReferences();
        RemoveDownload();
        if (Shown)
            Run(token => DisableComponents(TellEnded, token));
        else
            TellEnded();
    }

    /// A callback is called only once.
    static T? Take<T>(ref T? callback) where T : Delegate
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    void ForgetStart()
    {
        _onStartedTrigger = false;
        _onFirstFrameReadyTrigger = false;
    }

    void Fail(string reason) => Guard.CallAll(Take(ref _onFailedCallback), reason);

    void TellEnded()
    {
        Guard.CallAll(OnVideoEnded);
        Guard.CallAll(Take(ref _onEndedCallback));
    }
}
