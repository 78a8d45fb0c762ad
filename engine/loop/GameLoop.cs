using System.Runtime.CompilerServices;

namespace Engine;

/// Plays the game frame by frame, and is the place to which every await comes back. One loop a thread.
public sealed class GameLoop : IDisposable
{
    const float LongestFrame = 0.1f, LongestLook = 0.25f;

    [ThreadStatic] static GameLoop? _current;

    readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;
    readonly PostedWork _posted = new();
    readonly Waits[] _waits = [new(), new(), new()];
    readonly List<SpeedScope> _speeds = [];
    readonly Dictionary<object, object?> _runValues = [];
    readonly Dictionary<object, object?> _loopValues = [];
    CancellationTokenSource _run = new();
    Func<Task>? _next;
    float _speed = 1;
    int _outside;

    public GameLoop()
    {
        if (_current != null)
            throw new InvalidOperationException("A loop runs on this thread already.");
        _current = this;
        Interface = new(Nodes);
        Pointing = new(Input, Interface);
        SynchronizationContext.SetSynchronizationContext(_posted);
    }

    public static GameLoop Current => _current ?? throw new InvalidOperationException("No game loop runs on this thread.");
    public static bool Exists => _current != null;

    /// With one, each new loop throws the same dice.
    public static uint? FirstSeed { get; set; }

    /// Seconds of play, which the game's speed stretches, and seconds that have really passed.
    public double Time { get; private set; }
    public double RealTime { get; private set; }
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }

    /// The real time for the eye: while a frame hangs there is nothing new to see.
    public double SeenTime { get; private set; }

    public long Frame { get; private set; }
    public Chance Chance { get; set; } = new(FirstSeed ?? (uint)Environment.TickCount);

    /// Ends with the run: at a restart and when the game stops.
    public CancellationToken RunToken => _run.Token;

    /// The picture is drawn by whoever owns the screen: the window, the gallery or a test.
    public Action? Drawing { get; set; }

    /// Says what is going on when a wait runs out.
    public Func<string>? Situation { get; set; }

    /// Every line that the loop's thread writes into the log; while a window is open, those of other threads, too.
    public event Action<LogLine>? Logged;

    public float Speed
    {
        get => _speeds.Count > 0 ? _speeds[^1].Speed : _speed;
        set => _speed = value;
    }

    public RawInput Input { get; } = new();

    internal NodeTree Nodes { get; } = new();
    internal Interface Interface { get; }
    internal Pointing Pointing { get; }
    internal Stage Stage { get; } = new();

    /// Tweens and clips move in this step.
    internal Action? Moving { get; set; }

    public IDisposable WithSpeed(float speed)
    {
        var scope = new SpeedScope(this, speed);
        _speeds.Add(scope);
        return scope;
    }

    public void Step(float seconds = 1 / 60f)
    {
        Frame++;
        RealDelta = Math.Max(0, seconds);
        RealTime += RealDelta;
        SeenTime += Math.Min(RealDelta, LongestLook);
        Delta = Math.Min(RealDelta, LongestFrame) * Speed;
        Time += Delta;

        _posted.RunAll();
        Input.Read();
        TextField.TakeBackKey();
        Poll(Phase.Early);
        Pointing.Send();
        Shortcuts.Send(Input, Interface, Nodes);
        _posted.RunAll();
        Nodes.Update();
        _posted.RunAll();
        Poll(Phase.Update);
        Play(Moving);
        Nodes.LateUpdate();
        _posted.RunAll();
        Interface.Arrange();
        Nodes.Arranged();
        // What has moved in that hook takes its new place in this picture.
        Interface.Arrange();
        _posted.RunAll();
        Play(Drawing);
        Poll(Phase.EndOfFrame);
        Nodes.RemoveDestroyed();
        _posted.RunAll();

        if (_next is { } start)
            BeginRun(start);
    }

    /// Plays `work` to its end, in the way of `StepUntil`.
    public void Run(Func<Task> work, float limit = 60, [CallerArgumentExpression(nameof(work))] string what = "")
    {
        var task = work();
        StepUntil(() => task.IsCompleted, limit, what);
        _posted.RunAll();
        task.GetAwaiter().GetResult();
    }

    /// Plays until the test holds, in real time while files or the web are waited for. A stall counts as one frame, or a busy machine would use up the limit.
    public void StepUntil(Func<bool> test, float limit = 60, [CallerArgumentExpression(nameof(test))] string what = "")
    {
        var end = RealTime + limit;
        var clock = System.Diagnostics.Stopwatch.StartNew();
        while (!test())
        {
            if (RealTime > end)
                throw new TimeoutException($"Waited {limit} s for {what}. {Situation?.Invoke()}");
            var outside = WorksOutside;
            if (outside)
                _posted.WaitForWork(milliseconds: 2);
            Step(outside ? Math.Min((float)clock.Elapsed.TotalSeconds, LongestFrame) : 1 / 60f);
            clock.Restart();
        }
    }

    public void Resize(Vector2 pixels) => Interface.Fit(pixels);

    /// Draws the interface if it has changed since the last time.
    public bool DrawInterface(SKCanvas canvas)
    {
        if (!Interface.Changed)
            return false;
        Interface.Draw(canvas);
        return true;
    }

    public void Post(Action work) => _posted.Post(static state => ((Action)state!)(), work);

    /// Ends the run at the end of this frame and begins a new one, in which nothing of the old one is left.
    public void Restart(Func<Task> start) => _next = start;

    /// Ends the run and lets everything that waits come to its end.
    public void Stop()
    {
        _next = null;
        EndRun();
    }

    public void Dispose()
    {
        Stop();
        DisposeValues(_loopValues);
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        _current = null;
    }

    internal void Wait(Wait wait, Phase at) => _waits[(int)at].Add(wait);

    /// What has been waited for goes on at once, also between two frames.
    internal void GoOn() => _posted.RunAll();

    /// Files, the web or another thread are being waited for.
    internal bool WorksOutside => Volatile.Read(ref _outside) > 0;

    internal void WorkOutside(int change) => Interlocked.Add(ref _outside, change);

    internal void Tell(LogLine line) => Logged?.Invoke(line);

    internal T ValueOfRun<T>(object key, Func<T> make) => ValueOf(_runValues, key, make);

    internal T ValueOfLoop<T>(object key, Func<T> make) => ValueOf(_loopValues, key, make);

    static T ValueOf<T>(Dictionary<object, object?> values, object key, Func<T> make)
    {
        if (values.TryGetValue(key, out var known))
            return (T)known!;
        var made = make();
        values[key] = made;
        return made;
    }

    void Play(Action? step)
    {
        if (step == null)
            return;
        Guard.Call(step);
        _posted.RunAll();
    }

    void Poll(Phase at)
    {
        _waits[(int)at].Poll(Frame);
        _posted.RunAll();
    }

    void BeginRun(Func<Task> start)
    {
        _next = null;
        EndRun();
        _run = new();
        Guard.Call(() => start().Forget());
    }

    void EndRun()
    {
        Guard.Call(_run.Cancel);
        _posted.RunAll();
        // Work that is being cancelled may wait again on its way out: such waits are ended too, until all is quiet.
        for (var round = 0; round < 100 && _waits.Any(waits => waits.Any); round++)
        {
            foreach (var waits in _waits)
                waits.CancelAll();
            _posted.RunAll();
        }
        Nodes.Clear();
        _posted.RunAll();
        DisposeValues(_runValues);
        _speeds.Clear();
        _speed = 1;
    }

    static void DisposeValues(Dictionary<object, object?> values)
    {
        var made = values.Values.OfType<IDisposable>().Reverse().ToArray();
        values.Clear();
        foreach (var value in made)
            Guard.Call(value.Dispose);
    }

    sealed class SpeedScope(GameLoop loop, float speed) : IDisposable
    {
        public float Speed => speed;
        public void Dispose() => loop._speeds.Remove(this);
    }
}
