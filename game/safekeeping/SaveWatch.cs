namespace Wendlow;

/// Nobody plays on unsaved without knowing: a notice stands as long as saving fails, and the window asks before it closes.
public sealed class SaveWatch(ConfirmViewController question) : Node2D
{
    /// Seconds that a save may take when the player wants to leave.
    const float Patience = 3;

    /// Seconds between two tries of preferences that could not be written. The document tries again by itself.
    const float RetryInterval = 10;

    UnsavedNotice? _notice;
    Exception? _shown;
    double _nextRetry;

    /// One failure may be a hiccup.
    static Exception? LastingFailure =>
        (WendlowUserDataManager.FailedSaves >= 2 ? WendlowUserDataManager.SaveFailure : null) ?? Preferences.Device.Failure ?? Preferences.Player.Failure;

    public static void InitQuestion(ConfirmViewController question, Trouble trouble) => question.Init(Terms.Get("Unsaved/Title"),
        Label.Escape($"{Terms.Get("Unsaved/Question")}\n\n{trouble.Cause} {trouble.Advice}".Trim()), Terms.Get("Unsaved/Stay"), Terms.Get("Unsaved/Quit"));

    protected override void Awake()
    {
        Layer = Layers.Toasts;
        App.MayQuit = MayQuit;
    }

    protected override void Update()
    {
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

    async Task<bool> MayQuit()
    {
        var saving = WendlowUserDataManager.SaveToBackend(true);
        var end = Game.RealTime + Patience;
        await Game.Until(() => saving.IsCompleted || Game.RealTime > end, Game.RunToken);
        if (IsSaved())
            return true;
        InitQuestion(question, Trouble.OfSaving(WendlowUserDataManager.SaveFailure ?? new ServiceException("The service takes too long.")));
        var asking = Ask();
        await Game.Until(() => asking.IsCompleted || IsSaved(), Game.RunToken);
        if (asking.IsCompleted)
            return await asking;
        // What she has played while she made up her mind goes out with the goodbye.
        question.Close();
        return true;

        bool IsSaved() => saving.IsCompleted && WendlowUserDataManager.SaveFailure == null;
    }

    /// Only the button says yes: the back key stays.
    async Task<bool> Ask() => !await new FlowStack(Game.RunToken).Push(question) && question.WasDeclined;
}
