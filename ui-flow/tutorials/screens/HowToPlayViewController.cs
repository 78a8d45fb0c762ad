namespace Vistrel;

/// Explains a feature in pages that turn by themselves. The player can go on, go back, or hold the pointer down to read in peace.
public class HowToPlayViewController : ManagedViewController<HowToPlayView>
{
    const float HoldSeconds = 0.25f;

    /// Later than this share of a page's time, "back" begins the same page again.
    const float BackWindow = 0.4f;

    int _currentPageIndex;
    bool _pageCompleted;
    bool _isHolding;
    bool _suppressClicks;

    HowToPlayPageView? Page => View.Pages.ElementAtOrDefault(_currentPageIndex);

    public static bool PointerPressedThisFrame() => Pointer.WentDown;

    public static bool AnyPointerActive() => Pointer.Held;

    /// Once for each id; without an id every time.
    public async Task TryShowHowToPlay(FlowStack stack, CancellationToken token, string? id)
    {
        var key = GetEventOnboardingPlayerPrefsKey(id);
        if (key != null && Preferences.Player.Int(key) == 1)
            return;
        await Push(stack, token);
        if (key == null || token.IsCancellationRequested)
            return;
        Preferences.Player.Set(key, 1);
        Preferences.Player.Save();
    }

    public virtual string? GetEventOnboardingPlayerPrefsKey(string? id) => string.IsNullOrEmpty(id) ? null : "OnboardingSeen_" + id;

    public override void InitView(HowToPlayView view)
    {
        _currentPageIndex = 0;
        _pageCompleted = false;
        _isHolding = false;
        _suppressClicks = false;
        foreach (var page in view.Pages)
            page.Init(view);
    }

    public void PageComplete() => _pageCompleted = true;

    public Task WaitForPageTimerEnded(CancellationToken token) => Game.Until(() => _pageCompleted, token);

    /// Until the pointer has been down for a moment; at once if the page is held already.
    public Task WaitForHoldStart(CancellationToken token)
    {
        float? held = null;
        return Game.Until(() =>
        {
            held = PointerPressedThisFrame() ? 0 : AnyPointerActive() ? held + Game.RealDelta : null;
            return _isHolding || held >= HoldSeconds;
        }, token);
    }

    public Task WaitForHoldEnd(CancellationToken token) => Game.Until(() => !_isHolding || !AnyPointerActive(), token);

    public override async Task InternalPush(FlowStack stack, HowToPlayView view, CancellationToken token)
    {
        if (view.Pages.Count == 0)
            return;
        OpenPage();
        await RunActions(actions =>
        {
            actions.Add(new FlowAction(WaitForPageTimerEnded, Advance));
            actions.Add(new FlowAction(view.NextButton.OnClickAsync, () => UnlessHeld(Advance)));
            actions.Add(new FlowAction(view.PreviousButton.OnClickAsync, () => UnlessHeld(Back)));
            actions.Add(_isHolding ? new FlowAction(WaitForHoldEnd, Release) : new FlowAction(WaitForHoldStart, Hold));
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        });
    }

    /// A timer that ran on would turn the first page of the next showing.
    protected override void TeardownView(HowToPlayView view)
    {
        foreach (var page in view.Pages)
            page.PauseTimer();
    }

    void UnlessHeld(Action turn)
    {
        if (!_suppressClicks)
            turn();
    }

    void Advance()
    {
        var left = Page!;
        left.Kill(toNext: true);
        _currentPageIndex++;
        if (Page == null)
        {
            Close();
            return;
        }
        OpenPage();
        left.Active = false;
    }

    void Back()
    {
        var early = Page!.GetTweenTime() < BackWindow;
        Page.Kill(toNext: false);
        if (early)
            _currentPageIndex = Math.Max(0, _currentPageIndex - 1);
        OpenPage();
    }

    void OpenPage()
    {
        _pageCompleted = false;
        Page!.Activate(PageComplete);
        if (_isHolding)
            Page.PauseTimer();
    }

    void Hold()
    {
        _isHolding = true;
        _suppressClicks = true;
        Page!.PauseTimer();
    }

    /// Letting go over a button is no click.
    async Task Release()
    {
        _isHolding = false;
        Page!.ResumeTimer();
        await Game.NextFrame(Token);
        _suppressClicks = false;
    }
}
