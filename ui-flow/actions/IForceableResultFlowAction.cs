namespace Vistrel;

/// A named action that wants to know when a path comes to it.
public interface IForceableResultFlowAction
{
    /// The path has come to this action. Tutorials show their pointer now.
    void ForceSetResult(FlowPathStep flowPathStep);

    /// Asked once when the wait is over: whether the player did what the step means. Tutorials hide their pointer now.
    bool IsResultValid();
}
