namespace Vistrel;

/// An action that a flow path can mean: it points the player to it, or does it for her.
public interface INamedFlowAction : IFlowAction
{
    string Name { get; }

    /// The path has come to this action. Tutorials show their pointer now.
    void ForceSetResult(FlowPathStep step);

    /// Asked once when the player has acted: whether she did what the step means. Tutorials hide their pointer now.
    bool IsResultValid();

    /// What follows when the path does it for the player.
    Func<Task> GetAction();
}
