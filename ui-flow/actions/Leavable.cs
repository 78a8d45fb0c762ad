namespace Vistrel;

/// A wait for a service that does not lock the player in.
public static class Leavable
{
    /// Ends with the work, or when she presses the back key or `closeButton`: then `close` is called, and the work goes on by itself.
    public static async Task Await(Func<Task> work, Button closeButton, Action close, CancellationToken token)
    {
        var over = new TaskCompletionSource();
        using var actions = new FlowActions(token);
        actions.OnBack(close);
        actions.Add(new FlowAction(closeButton.OnClickAsync, close));
        actions.Add(new FlowAction(over.Task.WaitAsync, () => { }));
        // The race begins first: work that is over before would never end it.
        var waiting = actions.OnInvokeAsync();
        Work().Forget();
        await waiting;

        async Task Work()
        {
            try
            {
                await work();
            }
            finally
            {
                over.SetResult();
            }
        }
    }
}
