namespace Vistrel;

/// The open screens, each above the one that opened it. Nothing pops a screen: it is open for as long as its own push runs.
/// Ending a level ends all that was opened above it.
public sealed class FlowStack(CancellationToken rootToken)
{
    static readonly AsyncLocal<long> PushNumber = new();
    static readonly PerRun<long> Pushes = new(() => 0);

    readonly CancellationToken _rootToken = rootToken;
    readonly List<IBaseViewController> _screens = [];
    readonly List<Level> _levels = [];
    readonly List<IFlowStackListener> _listeners = [];
    Action? _pathSet;

    public IBaseViewController? CurrentViewController => _screens.Count > 0 ? _screens[^1] : null;

    public IBaseViewController? RootViewController => _screens.Count > 0 ? _screens[0] : null;

    public bool IsOpen<T>() where T : IBaseViewController => _screens.OfType<T>().Any();

    /// Where a tutorial or a button leads the player; every screen looks at it when it offers its actions.
    public FlowPath FlowPath { get; private set; } = new();

    /// Whether the game shall begin anew when the root screen has ended.
    public bool ShouldRestart { get; private set; }

    /// Opens the screen and completes when it has ended. If it fails, the log says so and the caller goes on.
    public Task Push(IViewController screen) => TryPush(screen);

    /// Opens the screen and gives its answer. If it fails or is closed without one, so does this call.
    public Task<T> Push<T>(IResultViewController<T> screen) => Ask(screen, null);

    public Task Push<TScreen, TInput>(TScreen screen, TInput input) where TScreen : IViewController, IDependentViewController<TInput>
    {
        screen.Init(input);
        return Push(screen);
    }

    public Task<T> Push<TInput, T>(IResultViewController<T> screen, TInput input) => Ask(screen, () =>
        (screen as IDependentViewController<TInput> ?? throw new ArgumentException($"{screen} takes no {typeof(TInput).Name}.")).Init(input));

    /// Runs the screen on the level of `host`, which has stepped aside. For that time it counts as the level's screen, and listeners hear of it.
    public async Task PushInPlaceOf(IBaseViewController host, IViewController screen, CancellationToken token)
    {
        Tell(listener => listener.OnPush(this, screen));
        Replace(host, screen);
        try
        {
            await screen.Push(this, token);
        }
        finally
        {
            Replace(screen, host);
            Tell(listener => listener.OnClose(this, screen));
        }
    }

    /// Counts a screen as the one on top, without running it or telling anybody.
    public void AddToStack(IBaseViewController screen) => _screens.Add(screen);

    /// Forgets the lowest place of a screen, without ending it or telling anybody.
    public void RemoveFromStack(IBaseViewController screen) => _screens.Remove(screen);

    public void AddFlowListener(IFlowStackListener listener) => _listeners.Add(listener);

    public void RemoveFlowListener(IFlowStackListener listener)
    {
        if (_listeners.LastIndexOf(listener) is >= 0 and var index)
            _listeners.RemoveAt(index);
    }

    public void SetFlowPath(FlowPath path)
    {
        var before = FlowPath;
        FlowPath = path;
        path.IsAbandoned = false;
        if (before != path)
            before.IsAbandoned = true;
        Guard.CallAll(_pathSet);
    }

    /// Completes when somebody sets a path from now on.
    public Task NextFlowPath(CancellationToken token) => Tasks.Next(listener => _pathSet += listener, listener => _pathSet -= listener, token);

    /// Closes all screens above the root and leads on from there. A tutorial on its way is not led astray.
    public void GoHome(params IReadOnlyList<FlowPathStep> steps)
    {
        // A root that waits follows the path at once, and the screen that it opens there must stay.
        var isCovered = _levels.Count > 1;
        if (FlowPath.OnComplete == null || !FlowPath.HasActiveSteps)
            SetFlowPath(new FlowPath(steps));
        if (isCovered)
            CancelFrom(1);
    }

    /// The root screen calls this before each of its passes: tutorials wait for a path to end, so one that leads nowhere has to go.
    public void DropLostFlowPath()
    {
        if (!FlowPath.LeadsNowhere())
            return;
        Log.Warning($"No screen offers \"{FlowPath.CurrentStep.Name}\", so the way there is given up.");
        SetFlowPath(new FlowPath());
    }

    /// Ends all screens, the root too.
    public void CloseStack(bool restart)
    {
        ShouldRestart = restart;
        WasClosed = true;
        CancelFrom(0);
    }

    /// Somebody has ended all screens on purpose.
    internal bool WasClosed { get; private set; }

    /// The number of the push whose code is running. It grows with each push on any stack, so that of two screens the one in front can be told.
    internal static long CurrentPush => PushNumber.Value;

    /// False when the screen has failed although nobody ended its level.
    internal async Task<bool> TryPush(IViewController screen)
    {
        using var level = Enter(screen, answers: false);
        try
        {
            await screen.Push(this, level.Token);
            return true;
        }
        catch (Exception e)
        {
            if (!EndsOnPurpose(e))
                level.Report(e);
            return level.Token.IsCancellationRequested;
        }
    }

    async Task<T> Ask<T>(IResultViewController<T> screen, Action? init)
    {
        using var level = Enter(screen, answers: true);
        try
        {
            init?.Invoke();
            return await screen.Push(this, level.Token);
        }
        catch (Exception e) when (!EndsOnPurpose(e))
        {
            level.Report(e);
            throw new InvalidOperationException("Error in view controller: " + screen.GetType().Name);
        }
    }

    /// A player who quits, or has the game begin anew, may do so in the middle of anything: that is no failure of the screen.
    bool EndsOnPurpose(Exception e) => e is OperationCanceledException && (WasClosed || _rootToken.IsCancellationRequested);

    Level Enter(IBaseViewController screen, bool answers)
    {
        Tell(listener => listener.OnPush(this, screen));
        var level = new Level(this, screen, answers);
        AddToStack(screen);
        _levels.Add(level);
        PushNumber.Value = ++Pushes.Value;
        return level;
    }

    void Replace(IBaseViewController screen, IBaseViewController other)
    {
        if (_screens.LastIndexOf(screen) is >= 0 and var index)
            _screens[index] = other;
    }

    void CancelFrom(int index)
    {
        // From below, so that no screen goes on because the one above it has ended.
        foreach (var level in _levels.Skip(index).ToArray())
            level.Cancel();
    }

    void Tell(Action<IFlowStackListener> what)
    {
        foreach (var listener in _listeners.ToArray())
            Guard.Call(() => what(listener));
    }

    sealed class Level : IDisposable
    {
        readonly FlowStack _stack;
        readonly IBaseViewController _screen;
        readonly bool _answers;
        readonly CancellationTokenSource _source;

        public Level(FlowStack stack, IBaseViewController screen, bool answers)
        {
            _stack = stack;
            _screen = screen;
            _answers = answers;
            // The level below may end before this one, the root's token then still reaches it.
            var below = stack._levels.Count > 0 ? stack._levels[^1].Token : stack._rootToken;
            _source = CancellationTokenSource.CreateLinkedTokenSource(below, stack._rootToken);
            Token = _source.Token;
        }

        public CancellationToken Token { get; }

        public void Cancel()
        {
            if (_stack._levels.Contains(this))
                _source.Cancel();
        }

        public void Report(Exception e) =>
            Log.Error($"{_screen.GetType().Name} {(e is OperationCanceledException ? "was closed on the way" : "failed")}.", e);

        public void Dispose()
        {
            _stack.RemoveFromStack(_screen);
            // What listeners open at its end still belongs to a plain screen, but not to a question: that one is answered.
            if (_answers)
                _stack._levels.Remove(this);
            _stack.Tell(listener => listener.OnClose(_stack, _screen));
            _stack._levels.Remove(this);
            _source.Dispose();
        }
    }
}
