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
