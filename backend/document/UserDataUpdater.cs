namespace Olvix;

/// The pulse by which the document is looked through for changes, and saved when its time has come.
public sealed class UserDataUpdater : MonoPersistentSingleton<UserDataUpdater>
{
    static readonly PerRun<Listeners> Heard = new(() => new());

    double _nextTick = Game.RealTime + 1;

    /// By real time, whatever the game's speed and frame rate.
    public static event Action? OneSecondPassed
    {
        add => Heard.Value.Tick += value;
        remove => Heard.Value.Tick -= value;
    }

    public static event Action<bool>? ApplicationFocusChanged
    {
        add => Heard.Value.Focus += value;
        remove => Heard.Value.Focus -= value;
    }

    /// Ends the pulse and forgets its listeners. `UserDataManager.Init` begins it again.
    public static void DestroyUpdater()
    {
        Heard.Value.Updater?.DestroyNow();
        Heard.Value = new();
    }

    protected override void Awake()
    {
        base.Awake();
        Name = nameof(UserDataUpdater);
        Heard.Value.Updater = this;
        App.Focus += TellFocus;
    }

    protected override void Update()
    {
        if (Game.RealTime < _nextTick)
            return;
        _nextTick = Game.RealTime + 1;
        Guard.CallAll(Heard.Value.Tick);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        App.Focus -= TellFocus;
    }

    void TellFocus(bool focused) => Guard.CallAll(Heard.Value.Focus, focused);

    sealed class Listeners
    {
        public UserDataUpdater? Updater { get; set; }
        public Action? Tick { get; set; }
        public Action<bool>? Focus { get; set; }
    }
}
