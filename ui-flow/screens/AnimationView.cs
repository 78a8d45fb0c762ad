namespace Vistrel;

/// A view that comes and goes with an animation. Whatever was asked last holds: shown again while it leaves, it stays.
public class AnimationView : View
{
    Routine? _leaving;
    bool _hasPopup;

    public Clip? ShowClip { get; set; }
    public Clip? HideClip { get; set; }

    /// Whether the screen waits until its view has come or gone. Otherwise the player can go on at once.
    public bool WaitForAnimations { get; set; }

    public override bool IsPopup => _hasPopup;

    protected virtual bool WaitForHide => WaitForAnimations || _hasPopup;

    public override async Task Show(CancellationToken token)
    {
        _leaving?.Stop();
        await base.Show(token);
        // The last time it may have ended small and transparent.
        if (ShowClip == null)
            this.Sample(HideClip, 0);
        var coming = PlayAnimationClip(ShowClip, token);
        if (WaitForAnimations)
            await coming;
    }

    public override Task Hide(CancellationToken token) => Hide(token, WaitForHide);

    /// It is off as soon as its clip has ended, even if nobody waits for that any more: a view that cannot be seen would still take the next taps.
    public async Task Hide(CancellationToken token, bool waitForAnimations)
    {
        if (!Alive || token.IsCancellationRequested)
            return;
        if (Shown)
            this.Play(HideClip);
        var gone = HideDelayed(HideClip?.Length ?? 0);
        if (waitForAnimations)
            await gone.WaitAsync(token);
    }

    /// Switches the view off after some seconds, unless it is shown again before.
    public Task HideDelayed(float seconds)
    {
        _leaving?.Stop();
        if (seconds <= 0 || !Shown)
        {
            HideDelayed();
            return Task.CompletedTask;
        }
        _leaving = Run(async token =>
        {
            await Game.Seconds(seconds, token);
            HideDelayed();
        });
        return _leaving.Ended;
    }

    /// Completes when the clip has ended or another one has taken its place.
    public Task PlayAnimationClip(Clip? clip, CancellationToken token = default) => this.Play(clip).Ended.WaitAsync(token);

    /// The same, coming over from the present pose within `fadeDuration` seconds.
    public Task CrossFadeAnimationClip(Clip? clip, float fadeDuration, CancellationToken token = default) =>
        this.CrossFade(clip, fadeDuration).Ended.WaitAsync(token);

    /// Makes the view a popup: it comes and goes with this card, is heard doing so, and its screen waits until it has gone.
    protected Popup AddPopup(Popup popup)
    {
        _hasPopup = true;
        ShowClip = popup.Opening.Call(0, Popup.OpenSound.Trigger);
        HideClip = popup.Closing.Call(0, Popup.CloseSound.Trigger);
        return Add(popup);
    }

    /// Switches the view off now.
    protected virtual void HideDelayed() => Active = false;
}
