namespace Vistrel;

/// An action without a name, which no path can do for the player.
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
