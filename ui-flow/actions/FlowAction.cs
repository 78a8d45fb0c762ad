namespace Vistrel;

/// An action that only the player can set off.
public class FlowAction(Func<CancellationToken, Task> interaction, Func<Task> handler) : IFlowAction
{
    public FlowAction(Func<CancellationToken, Task> interaction, Action handler) : this(interaction, () =>
    {
        handler();
        return Task.CompletedTask;
    })
    {
    }

    public async Task<Func<Task>> OnInvokeAsync(CancellationToken token)
    {
        await interaction(token);
        return handler;
    }

    public Func<Task> GetAction() => handler;
}

/// The same for an interaction that says more, such as which item of a list was tapped.
public class FlowAction<T>(Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler) : IFlowAction
{
    public FlowAction(Func<CancellationToken, Task<T>> interaction, Action<T> handler) : this(interaction, result =>
    {
        handler(result);
        return Task.CompletedTask;
    })
    {
    }

    public async Task<Func<Task>> OnInvokeAsync(CancellationToken token)
    {
        var result = await interaction(token);
        return IsResultValid(result) ? () => handler(result) : () => Task.CompletedTask;
    }

    protected Task Handle(T result) => handler(result);

    /// A result that is not valid still ends the pass, but nothing follows from it.
    protected virtual bool IsResultValid(T result) => true;
}
