namespace Olvix;

/// Counts the starts of the game, and tells its listeners when the player comes and goes.
public sealed class SessionManager : MonoPersistentSingleton<SessionManager>
{
    const string SessionIdKey = "SessionId";

    readonly List<ISessionListener> _sessionListeners = [];

    public SessionManager() => Name = nameof(SessionManager);

    public int SessionId
    {
        get => Preferences.Device.Int(SessionIdKey);
        set
        {
            Preferences.Device.Set(SessionIdKey, value);
            Preferences.Device.Save();
        }
    }

    public void Init()
    {
        SessionId++;
        Tell(listener => listener.SetSessionId(SessionId));
    }

    public void RegisterListener(ISessionListener listener)
    {
        _sessionListeners.Add(listener);
        listener.SetSessionId(SessionId);
    }

    /// "1" is a yes. Only the first listener who cares hears it. Nothing calls this so far: her answer is kept by `PrivacyChoice`.
    public void ConsentCallback(string consentStatus) => _sessionListeners.OfType<IConsentListener>().FirstOrDefault()?.ConsentCallback(consentStatus == "1");

    protected override void Awake()
    {
        App.Focus += FocusChanged;
        App.Quitting += Quit;
        base.Awake();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        App.Focus -= FocusChanged;
        App.Quitting -= Quit;
    }

    void FocusChanged(bool focused) => Tell(focused ? listener => listener.SessionStarted() : listener => listener.SessionEnded());

    Task Quit()
    {
        Tell(listener => listener.SessionQuit());
        return Task.CompletedTask;
    }

    void Tell(Action<ISessionListener> news)
    {
        foreach (var listener in _sessionListeners.ToArray())
            Guard.Call(() => news(listener));
    }
}
