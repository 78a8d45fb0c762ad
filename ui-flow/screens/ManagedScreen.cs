namespace Vistrel;

/// What all screens with a view have in common: they fetch it, fill it, show it, and leave nothing behind, whatever happens.
/// A screen may be opened while it is still open, from a screen above it. Then the new push takes over the view and the older one closes.
public abstract class ManagedScreen<TView> : BaseViewController, IClosableViewController, IHostedViewController where TView : Node, IDisplayableView
{
    readonly AsyncLocal<OnePush?> _ownPush = new();
    OnePush? _newestPush;

    public ViewLoader ViewLoader { get; set; } = new FindInSceneViewLoader();

    public ViewHost? Host { get; set; }

    /// True as soon as the screen has been asked to end, and as long as it is not open.
    public bool IsClosing => Token.IsCancellationRequested;

    public bool WasLeftByBackKey { get; private set; }

    /// Ends when the screen closes. Whatever the screen waits for is waited for with it.
    protected CancellationToken Token => Current?.Token ?? new(true);

    protected TView View => Current?.View!;
    protected FlowStack Stack => Current?.Stack!;

    /// Code that the screen runs means its own push, all others the newest.
    OnePush? Current => _ownPush.Value ?? _newestPush;

    public void Close() => Current?.Close();

    /// Fills the view, before it is shown. The same view comes again with the next push, so replace what it holds and add nothing to it.
    /// It is null if the loader has none; a screen that owes an answer fails then.
    public abstract void InitView(TView view);

    /// Lets go of what `InitView` has taken.
    protected virtual void TeardownView(TView view) { }

    /// The token is the opener's: `Close` ends only `Token`.
    protected virtual Task Show(CancellationToken token)
    {
        (Current?.View as View)?.Leaves = false;
        return Current?.View?.Show(token) ?? Task.CompletedTask;
    }

    protected virtual Task Hide(CancellationToken token)
    {
        (Current?.View as View)?.Leaves = true;
        return Current?.View?.Hide(token) ?? Task.CompletedTask;
    }

    /// Before and after another screen lies over this one, for screens that make room.
    protected virtual Task Suspend(CancellationToken token) => Task.CompletedTask;

    protected virtual Task Resume(CancellationToken token) => Task.CompletedTask;

    /// Makes room while `child` runs, usually another screen.
    protected async Task Suspend(Func<Task> child)
    {
        await Suspend(Token);
        try
        {
            await child();
        }
        finally
        {
            if (View is not { Alive: false })
                await Resume(Token);
        }
    }

    /// These parts of the screen rest until `work` has ended.
    protected Task Busy(Task work, Button? closeButton, params IReadOnlyList<Node2D> parts) => parts.Rest(() => ToItsEnd(() => work, closeButton));

    /// For what must not be broken off, such as a purchase. If she asks to leave meanwhile, the screen closes right after it.
    protected async Task ToItsEnd(Func<Task> work, Button? closeButton)
    {
        if (closeButton == null)
        {
            await work();
            return;
        }
        var going = Task.CompletedTask;
        var leaves = false;
        await Leavable.Await(() => going = work(), closeButton, () => leaves = true, Token);
        await going;
        if (leaves)
            Close();
    }

    protected void CloseByBackKey()
    {
        WasLeftByBackKey = true;
        Close();
    }

    /// Offers the same actions again and again until the screen closes.
    protected async Task RunActions(Action<ForceableFlowActions> add, bool backEnabled = true)
    {
        while (!IsClosing)
        {
            using var actions = new ForceableFlowActions(Stack.FlowPath, Token, backEnabled);
            actions.OnBack(CloseByBackKey);
            add(actions);
            await actions.OnInvokeAsync();
        }
    }

    /// The last thing of a push, also when it has failed, but not when a newer one has taken over its view.
    private protected virtual void Left() { }

    private protected async Task<T> Play<T>(FlowStack stack, CancellationToken token, bool needsAnswer, Func<TView, CancellationToken, Task<T>> interact)
    {
        using var source = CancellationTokenSource.CreateLinkedTokenSource(token);
        var push = new OnePush(stack, source);
        TakeOver(push);
        WasLeftByBackKey = false;
        var run = Game.RunToken;
        var hidden = false;
        try
        {
            var view = await ViewLoader.Fetch<TView>(token);
            if (view == null && needsAnswer)
                throw new InvalidOperationException($"{GetType().Name} has no view.");
            if (push.IsOver)
                throw new OperationCanceledException();
            push.View = view;
            if (view != null)
                ScreenOrder.PutOnTop(view, stack, Host);
            InitView(view!);
            await Show(token);
            var interaction = interact(view!, push.Token);
            // Waits without throwing: a screen that was closed while it waited for something still leaves in good order.
            await interaction.Settled();
            // When the game ends or the asker has given up, nobody waits for the view to fade.
            var cutShort = run.IsCancellationRequested || (needsAnswer && token.IsCancellationRequested);
            if (!interaction.IsFaulted && !cutShort && !push.IsOver && view is not { Alive: false })
            {
                await Hide(token);
                // Some views do not hide when they are given a token that has ended.
                hidden = !token.IsCancellationRequested;
            }
            return await interaction;
        }
        catch (OperationCanceledException) when (!needsAnswer && push.Token.IsCancellationRequested && !token.IsCancellationRequested)
        {
            // It was closed while it waited for something.
            return default!;
        }
        finally
        {
            if (!push.IsOver)
                Leave(push, hidden);
            push.Close();
        }
    }

    void TakeOver(OnePush push)
    {
        var older = _newestPush;
        _ownPush.Value = _newestPush = push;
        if (older is not { IsOver: false })
            return;
        older.IsOver = true;
        if (older.View is { } view)
            Guard.Call(() => TeardownView(view));
        older.Close();
    }

    void Leave(OnePush push, bool hidden)
    {
        push.IsOver = true;
        if (push.View is { } view)
        {
            // A screen that failed must not lie invisibly over the one below.
            if (!hidden)
                view.Active = false;
            Guard.Call(() => TeardownView(view));
            ScreenOrder.Release(view);
            push.View = null;
        }
        if (ViewLoader.UnloadAfterUse)
            ViewLoader.Unload();
        Left();
    }

    sealed class OnePush(FlowStack stack, CancellationTokenSource source)
    {
        public FlowStack Stack => stack;
        public CancellationToken Token { get; } = source.Token;
        public TView? View { get; set; }

        /// It has let go of its view, at its end or because another push has taken that over.
        public bool IsOver { get; set; }

        public void Close()
        {
            if (!Token.IsCancellationRequested)
                source.Cancel();
        }
    }
}
