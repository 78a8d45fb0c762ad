namespace Wendlow;

/// The great moments of a run: its beginning, a checkpoint, and either of its ends.
partial class LandmarkView
{
    /// Where the board holds up the landmark's postcard while its name is shown, and how large.
    public static readonly Vector2 PostcardPlace = new(0, 740);
    public const float PostcardHeight = 300;

    const float Letters = 0.6f, Fading = 0.25f;

    readonly BigHeaderText _splashNameText = Header(new(0, 500), 100);
    readonly BigHeaderText _checkpointReachedHeaderText = Header(new(0, 400), 110);
    readonly BigHeaderText _completedText = Header(new(0, 560), 96);
    readonly Image _completedImage = new() { DieCut = true, Solid = false, Anchor = Anchor.Center, Offset = new(0, -80), Size = new(760) };
    readonly Particles _confetti = new(Bursts.Confetti) { Anchor = Anchor.Center };
    readonly Node2D _completed = new() { Active = false };
    readonly Bubble _failure = new() { Anchor = Anchor.Bottom, Offset = new(0, 4 * Gaps.L), Width = 760, Active = false };

    public Task ShowSplashAnimation(CancellationToken token)
    {
        Active = true;
        AudioManager.Instance.PlayAudioClip("LandmarkSplash");
        var splash = Flash(_splashNameText, 3.6f, token);
        _splashNameText.Animate(Letters);
        return splash;
    }

    public Task ShowCheckpointAnimation(CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("CheckpointLandmark");
        SetAndAnimateTitle($"{Terms.Get("Checkpoint")}\n{Terms.Get("Reached")}");
        return Flash(_checkpointReachedHeaderText, 1.6f, token);
    }

    public void SetAndAnimateTitle(string text)
    {
        _checkpointReachedHeaderText.SetText(text);
        _checkpointReachedHeaderText.Alpha = 1;
        _checkpointReachedHeaderText.Active = true;
        _checkpointReachedHeaderText.Animate(Letters);
    }

    /// Tells her, while the piece hops back, where the next run will begin.
    public void ShowFailure(bool keepsCheckpoint)
    {
        _failure.Label.Text = Terms.Get(keepsCheckpoint ? "Landmark/FailedAtCheckpoint" : "Landmark/Failed");
        Flash(_failure, 3.2f, default).Forget();
    }

    /// Celebrates the landmark first.
    public async Task HideCompleted(CancellationToken token)
    {
        _completedImage.Picture = _completedVisualsHandle.LookOf(_sightsItemConfig)?.Icon;
        await ShowCompletionAnimation(token);
        HideDelayed(Fading).Forget();
    }

    public Task ShowCompletionAnimation(CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("Completion");
        var celebration = Flash(_completed, 2.8f, token);
        _completedText.Active = true;
        _completedText.Animate(Letters);
        _completedImage.Scale = Vector2.Zero;
        _completedImage.ScaleTo(1, 0.5f, Ease.OutBack);
        _confetti.Play();
        return celebration;
    }

    Node[] BuildMoments()
    {
        _completedText.SetGraphics(BigHeaderText.Golden);
        _checkpointReachedHeaderText.SetGraphics(BigHeaderText.Golden);
        var rays = new Rays { Anchor = Anchor.Center, Offset = _completedImage.Offset, Size = new(1300) };
        foreach (var part in new Node[] { new Cover(), rays, _confetti, _completedImage, _completedText })
            _completed.Add(part);
        return [_splashNameText, _checkpointReachedHeaderText, _failure, _completed];
    }

    /// Comes, stays and goes within so many seconds.
    static Task Flash(Node2D moment, float seconds, CancellationToken token)
    {
        // A parent that fades is drawn on a layer of its own, where a cover would not see the board. So each part fades by itself.
        Action<float> fade = alpha =>
        {
            foreach (var part in moment.Find<Cover>() != null ? moment.Children.OfType<Node2D>() : [moment])
                part.Alpha = alpha;
        };
        moment.Active = true;
        var clip = new Clip("Flash", seconds).Track(0, Fading, fade, 0, 1).Track(seconds - Fading, seconds, fade, 1, 0);
        return moment.Play(clip).Then(() => moment.Active = false).Ended.WaitAsync(token);
    }

    static BigHeaderText Header(Vector2 place, float size) => new(size: size)
    {
        Anchor = Anchor.Center,
        Offset = place,
        Width = Sizes.Popup,
        Wrap = true,
        Fade = true,
        AppearStyle = AnimatedTMPTextArcAppearStyle.CenterOut,
        Active = false,
    };
}
