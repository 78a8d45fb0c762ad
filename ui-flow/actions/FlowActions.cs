namespace Vistrel;

/// What can happen on a screen during one pass: the first thing that happens ends the wait for all others, then runs to its end.
/// The screen makes a new set for each pass until it closes. A plain set follows no path, so no tutorial presses or locks its buttons.
public class FlowActions : IDisposable, IAndroidBackListener
{
    static readonly PerRun<Action?> CloseCurrentView = new(() => null);
    static readonly PerRun<List<FlowActions>> Waiting = new(() => []);
    static readonly PerRun<Func<bool>?> Held = new(() => null);

    readonly List<IFlowAction> _actions = [];
    readonly CancellationTokenSource _source;
    readonly long _push = FlowStack.CurrentPush;
    readonly bool _backEnabled;
    FlowAction? _back;
    Action? _onBeforeAction;

    /// The back key closes the screen, unless the screen has something else in mind for it.
    public FlowActions(CancellationToken parentToken, bool backEnabled = true, Action? customBackButtonAction = null)
    {
        ParentToken = parentToken;
        _source = CancellationTokenSource.CreateLinkedTokenSource(parentToken);
        Token = _source.Token;
        _backEnabled = backEnabled && CloseCurrentViewAction != null;
        OnBack(customBackButtonAction ?? (() => CloseCurrentViewAction?.Invoke()));
    }

    /// Some screen waits for the player. Otherwise all are busy with what she has chosen.
    public static bool AnyWaits => Waiting.Value.Count > 0;

    /// While this says yes, no screen hears the back key.
    public static Func<bool>? BackKeyIsHeld
    {
        get => Held.Value;
        set => Held.Value = value;
    }

    /// Closes the screen on top. Until the game has set it, no screen listens to the back key.
    public static Action? CloseCurrentViewAction
    {
        get => CloseCurrentView.Value;
        set => CloseCurrentView.Value = value;
    }

    /// Ends as soon as something has happened, before what follows from it runs.
    public CancellationToken Token { get; }

    protected CancellationToken ParentToken { get; }
    protected IReadOnlyList<IFlowAction> Actions => _actions;

    public void Add(IFlowAction action) => _actions.Add(action);

    public void Add(string name, Func<CancellationToken, Task> interaction, Action handler) => Add(new ForceableFlowAction(name, interaction, handler));

    public void Add(string name, Func<CancellationToken, Task> interaction, Func<Task> handler) => Add(new ForceableFlowAction(name, interaction, handler));

    public void Add<T>(Func<CancellationToken, Task<T>> interaction, Action<T> handler) => Add(new FlowActionT<T>(interaction, handler));

    public void Add<T>(Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler) => Add(new FlowActionT<T>(interaction, handler));

    /// `forceResultFunc` reads from a step of a path which result it means.
    public void Add<T>(string name, Func<CancellationToken, Task<T>> interaction, Action<T> handler, Func<FlowPathStep, T> forceResultFunc) =>
        Add(new ForceableFlowActionT<T>(name, interaction, handler, forceResultFunc));

    public void Add<T>(string name, Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler, Func<FlowPathStep, T> forceResultFunc) =>
        Add(new ForceableFlowActionT<T>(name, interaction, handler, forceResultFunc));

    public void Reset() => _actions.Clear();

    /// Takes the back key over for this pass, such as for a page with a way back of its own.
    public void OnBack(Action handler) => OnBack(new FlowAction(ListenToBack, handler));

    public void OnBack(Func<Task> handler) => OnBack(new FlowAction(ListenToBack, handler));

    /// Runs between the choice and what follows from it.
    public void SetOnBeforeAction(Action onBeforeAction) => _onBeforeAction = onBeforeAction;

    /// Plays the pass. What fails goes to the log, and the screen goes on with its next pass.
    public virtual async Task OnInvokeAsync()
    {
        try
        {
            if (_actions.Count > 0)
            {
                await Play();
                return;
            }
        }
        catch (OperationCanceledException)
        {
            if (!ParentToken.IsCancellationRequested)
                Log.Info("An action of a screen was cancelled on the way.");
        }
        catch (Exception e)
        {
            Log.Error("An action of a screen failed.", e);
        }
        // A screen on which nothing can happen, or everything fails, must not hold up the frame.
        await Game.NextFrame().Quiet();
    }

    public virtual async Task ListenToBack(CancellationToken cancellationToken)
    {
        // A dialog may lie over a screen that still waits as well: only the one in front answers.
        await Game.Until(
            () => Keys.Back && BackKeyIsHeld?.Invoke() != true && (Waiting.Value.OrderBy(set => set._push).LastOrDefault() ?? this) == this,
            cancellationToken, Phase.Early);
        Keys.TakeBack();
    }

    public virtual void Dispose()
    {
        if (!Token.IsCancellationRequested)
            _source.Cancel();
        _source.Dispose();
    }

    protected virtual async Task Play()
    {
        if (await WaitForFirst(_actions) is { } action)
            await Run(action);
    }

    /// Returns what follows from the first thing that happens; nothing when the screen closes before.
    protected async Task<Func<Task>?> WaitForFirst(IEnumerable<IFlowAction> actions)
    {
        var waiting = Waiting.Value;
        var closed = new TaskCompletionSource<Func<Task>>();
        using var end = Token.Register(() => closed.TrySetCanceled());
        waiting.Add(this);
        try
        {
            var open = actions.Select(action => action.OnInvokeAsync(Token)).ToList();
            // Whatever was over before it began is nothing that happened now: it would happen in every pass, without end.
            open.RemoveAll(task => task.IsCompletedSuccessfully);
            open.Add(closed.Task);
            while (true)
            {
                var first = await Task.WhenAny(open);
                if (Token.IsCancellationRequested)
                    return null;
                if (first.IsCompletedSuccessfully)
                    return await first;
                first.Forget();
                open.Remove(first);
            }
        }
        finally
        {
            waiting.Remove(this);
        }
    }

    protected async Task Run(Func<Task> action, FlowPath? path = null)
    {
        _source.Cancel();
        if (path != null)
            await path.ConsumeStep(ParentToken);
        _onBeforeAction?.Invoke();
        await action();
    }

    void OnBack(FlowAction action)
    {
        if (!_backEnabled)
            return;
        if (_back != null)
            _actions.Remove(_back);
        _actions.Insert(0, _back = action);
    }
}
