namespace Vistrel;

/// Waits for a tap anywhere, and for things that a tap cuts short.
public static class Flow
{
    /// A new press: one that is going on already does not count.
    public static Task OnInputAsync(CancellationToken token) => Game.Until(() => Pointer.WentDown, token);

    public static async Task SkippableDelay(float seconds, CancellationToken token)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        await await Task.WhenAny(Game.Seconds(seconds, over.Token), OnInputAsync(over.Token));
        over.Cancel();
    }

    /// A tap calls `onSkip`, which brings the task to its end quickly. `onSkipComplete` follows in every case, so it may take back what `onSkip` did.
    public static async Task SkippableTaskAction(CancellationToken token, Func<Task> taskFunc, Action? onSkip, Action? onSkipComplete)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        var tap = OnInputAsync(over.Token);
        var task = taskFunc();
        try
        {
            if (await Task.WhenAny(task, tap) == task)
            {
                await task;
                return;
            }
            await tap;
            onSkip?.Invoke();
            try
            {
                await Task.WhenAny(task).WaitAsync(token);
            }
            finally
            {
                onSkipComplete?.Invoke();
            }
        }
        finally
        {
            over.Cancel();
        }
    }
}
