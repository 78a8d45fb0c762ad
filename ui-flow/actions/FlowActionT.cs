namespace Vistrel;

/// An action whose interaction says more, such as which item of a list was tapped.
public class FlowActionT<T>(Func<CancellationToken, Task<T>> interaction, Func<T, Task> handler) : IFlowAction
{
    public FlowActionT(Func<CancellationToken, Task<T>> interaction, Action<T> handler) : this(interaction, result =>
    {
        handler(result);
        return Task.CompletedTask;
    })
    {
    }

    /// Does nothing until there is a result, unless a derived class can do without one.
    protected Func<Task> ResultActionFunc { get; set; } = Nothing;

    public async Task<Func<Task>> OnInvokeAsync(CancellationToken token)
    {
        var result = await interaction(token);
        return ResultActionFunc = IsResultValid(result) ? () => handler(result) : Nothing;
    }

    public Func<Task> GetAction() => ResultActionFunc;

    protected Task Handle(T result) => handler(result);

    /// A result that is not valid still ends the pass, but nothing follows from it.
    protected virtual bool IsResultValid(T result) => true;

    static Task Nothing() => Task.CompletedTask;
}
