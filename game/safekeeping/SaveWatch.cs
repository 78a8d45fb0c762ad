namespace Wendlow;

/// Nobody plays on unsaved without knowing: a notice stands as long as saving fails, and the window asks before it closes.
public sealed class SaveWatch(ConfirmViewController question, ConfirmViewController moved, FlowStackHandle screens) : Node2D
{
    /// Seconds that a save may take when the player wants to leave.
    const float Patience = 3;

    /// Seconds between two tries of preferences that could not be written. The document tries again by itself.
    const float RetryInterval = 10;

    UnsavedNotice? _notice;
    Exception? _shown;
    double _nextRetry;
    Task _saving = Task.CompletedTask;
    Task<bool>? _asking;
    bool _isTold;

    static Exception? PreferencesFailure => Preferences.Device.Failure ?? Preferences.Player.Failure;

    static Exception? Failure => WendlowUserDataManager.SaveFailure ?? PreferencesFailure;

    /// One failure may be a hiccup.
    static Exception? LastingFailure => (WendlowUserDataManager.FailedSaves >= 2 ? WendlowUserDataManager.SaveFailure : null) ?? PreferencesFailure;

    bool IsSaved => _saving.IsCompleted && Failure == null;

    public static void InitQuestion(ConfirmViewController question, Trouble trouble) => question.Init(Terms.Get("Unsaved/Title"),
        Label.Escape($"{Terms.Get("Unsaved/Question")}\n\n{trouble.Cause} {trouble.Advice}".Trim()), Terms.Get("Unsaved/Stay"), Terms.Get("Unsaved/Quit"));

    public static void InitMoved(ConfirmViewController moved) =>
        moved.Init(Terms.Get("Moved/Title"), Terms.Get("Moved/Text"), Terms.Get("Moved/Fetch"), Terms.Get("Moved/Quit"));

    /// For a screen that would ask "Quit?". True when saving still fails, and she has answered the graver question instead.
    public async Task<bool> AskToQuitIfUnsaved()
    {
        if (Failure == null || await TrySave())
            return false;
        if (!await MayQuitUnsaved())
            return true;
        // It was saved while she thought about it. She may have hit the back key by mistake, and is asked as always.
        if (IsSaved)
            return false;
        App.Quit();
        return true;
    }

    protected override void Awake()
    {
        Layer = Layers.Toasts;
        App.MayQuit = MayQuit;
    }

    protected override void Update()
    {
        if (WendlowUserDataManager.GoesOnElsewhere && !_isTold)
            OfferJourney().Forget();
        var failure = LastingFailure;
        if (failure != _shown)
            Show(failure);
        if (failure == null || Game.RealTime < _nextRetry)
            return;
        _nextRetry = Game.RealTime + RetryInterval;
        Preferences.Device.Save();
        Preferences.Player.Save();
    }

    void Show(Exception? failure)
    {
        _shown = failure;
        _notice ??= Add(new UnsavedNotice());
        _notice.Active = failure != null;
        if (failure != null)
            _notice.Init(Trouble.OfSaving(failure));
    }

    /// If the save finds out that the journey goes on elsewhere, the window stays open for that news, which comes with the next frame.
    async Task<bool> MayQuit()
    {
        var wasTold = _isTold;
        return await TrySave() ? wasTold || !WendlowUserDataManager.GoesOnElsewhere : await MayQuitUnsaved();
    }

    /// The journey goes on elsewhere, so playing on here would be for nothing: she may fetch it or leave.
    async Task OfferJourney()
    {
        _isTold = true;
        InitMoved(moved);
        while (!await new FlowStack(Game.RunToken).Push(moved))
        {
            if (moved.WasDeclined)
            {
                App.Quit();
                return;
            }
            await Game.NextFrame(Game.RunToken);
        }
        screens.FlowStack?.CloseStack(restart: true);
    }

    async Task<bool> TrySave()
    {
        _saving = Task.WhenAll(WendlowUserDataManager.SaveToBackend(true), Preferences.Device.SaveAndWait(), Preferences.Player.SaveAndWait());
        var end = Game.RealTime + Patience;
        await Game.Until(() => _saving.IsCompleted || Game.RealTime > end, Game.RunToken);
        return IsSaved;
    }

    /// The window's button may be pressed while the question stands.
    Task<bool> MayQuitUnsaved() => _asking is { IsCompleted: false } ? _asking : _asking = AskUntilSaved();

    async Task<bool> AskUntilSaved()
    {
        InitQuestion(question, Trouble.OfSaving(Failure ?? new ServiceException("The service takes too long.")));
        var asking = Ask();
        await Game.Until(() => asking.IsCompleted || IsSaved, Game.RunToken);
        if (asking.IsCompleted)
            return await asking;
        // What she has played while she made up her mind goes out with the goodbye.
        question.Close();
        return !WendlowUserDataManager.GoesOnElsewhere;
    }

    /// Only the button says yes; the back key means staying. A tutorial may hold that key, but the question lies over it.
    async Task<bool> Ask()
    {
        var held = FlowActions.BackKeyIsHeld;
        FlowActions.BackKeyIsHeld = null;
        try
        {
            return await question.ConfirmRisk(new(Game.RunToken));
        }
        finally
        {
            FlowActions.BackKeyIsHeld = held;
        }
    }
}
