namespace Vistrel;

/// One thing that can happen on a screen: something to wait for, and what follows from it.
public interface IFlowAction
{
    /// Begins to wait. What comes back is run if nothing else on the screen has happened first.
    Task<Func<Task>> OnInvokeAsync(CancellationToken token);

    /// What would follow now; a path that does the action for the player runs this.
    Func<Task> GetAction();
}
