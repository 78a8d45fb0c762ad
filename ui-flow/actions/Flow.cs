namespace Vistrel;

/// Waits for a tap anywhere, and for things that a tap cuts short. Also keeps the back key from doing anything for a while.
public static class Flow
{
    /// In seconds.
    const float HoldThreshold = 0.31f;

    static readonly AsyncLocal<SkipContext?> CurrentSkipContext = new();

    /// A new press: one that is going on already does not count.
    public static Task OnInputAsync(CancellationToken token) => Game.Until(() => Pointer.WentDown || Keys.GoOn, token);

    /// Until it is disposed the back key does nothing: not on this screen, and not on one that waits below it.
    public static IDisposable HoldBackKey()
    {
        var deaf = new FlowActions(Game.RunToken, backEnabled: false);
        deaf.Add(new FlowAction(end => Game.Until(() => false, end), () => { }));
        deaf.OnInvokeAsync().Forget();
        return deaf;
    }

    /// Waits for a new press: true as soon as it has become a hold, false when it was only a tap.
    public static async Task<bool> OnInputHoldDownAsync(CancellationToken token)
    {
        await OnInputAsync(token);
        var since = Game.Time;
        bool IsHold() => Game.Time - since >= HoldThreshold;
        await Game.Until(() => IsHold() || !Pointer.Held, token);
        return IsHold();
    }

    public static Task SkippableDelay(float seconds, CancellationToken token) => SkippableDelay(TimeSpan.FromSeconds(seconds), token);

    public static Task SkippableDelay(TimeSpan timeSpan, CancellationToken token) => DelayUnless((float)timeSpan.TotalSeconds, OnInputAsync, token);

    /// A tap calls `onSkip` to end the task quickly and then, however it ended, `onSkipComplete`, which may take that back. Without a tap neither runs.
    public static async Task SkippableTaskAction(CancellationToken token, Func<Task> taskFunc, Action? onSkip, Action? onSkipComplete)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            var tap = OnInputAsync(over.Token);
            await Race(taskFunc(), tap, token, onSkip, onSkipComplete);
        }
        finally
        {
            over.Cancel();
        }
    }

    /// One tap skips all that is left of `body`: the pauses that it makes with the function it is given, and each `SkippableWithCurrentGate` in it.
    public static async Task SkippableSection(CancellationToken token, Func<Func<float, Task>, Task> body, Action? onSkip, Action? onSkipComplete)
    {
        // An async method gives its caller the enclosing section back by itself.
        var context = CurrentSkipContext.Value = new();
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        SkipOnTap(context, onSkip, over.Token).Forget();
        try
        {
            await body(seconds => DelayUnless(seconds, context.Gate.Task.WaitAsync, token));
        }
        finally
        {
            over.Cancel();
            if (context.Skipped)
                onSkipComplete?.Invoke();
        }
    }

    /// Is skipped with the section in which it runs, and outside of one by a tap of its own.
    public static Task SkippableWithCurrentGate(CancellationToken token, Func<Task> taskFunc, Action? onSkip, Action? onSkipComplete) =>
        CurrentSkipContext.Value is { } context
            ? Race(taskFunc(), context.Gate.Task.WaitAsync(token), token, onSkip, onSkipComplete)
            : SkippableTaskAction(token, taskFunc, onSkip, onSkipComplete);

    static async Task DelayUnless(float seconds, Func<CancellationToken, Task> skip, CancellationToken token)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        await await Task.WhenAny(Game.Seconds(seconds, over.Token), skip(over.Token));
        over.Cancel();
    }

    static async Task Race(Task task, Task skip, CancellationToken token, Action? onSkip, Action? onSkipComplete)
    {
        if (await Task.WhenAny(task, skip) == task)
        {
            await task;
            return;
        }
        // From here on its failure is only the log's business.
        task.Forget();
        await skip;
        try
        {
            onSkip?.Invoke();
            await task.Settled().WaitAsync(token);
        }
        finally
        {
            onSkipComplete?.Invoke();
        }
    }

    static async Task SkipOnTap(SkipContext context, Action? onSkip, CancellationToken token)
    {
        await OnInputAsync(token);
        context.Skipped = true;
        if (onSkip != null)
            Guard.Call(onSkip);
        context.Gate.TrySetResult();
    }

    sealed class SkipContext
    {
        public TaskCompletionSource Gate { get; } = new();
        public bool Skipped { get; set; }
    }
}
