namespace Vistrel;

/// A step that holds further steps, in their order.
public interface IBranchingProgressionStep : IProgressionStep
{
    IReadOnlyList<IProgressionStep> ChildSteps();

    int ChildCount() => ChildSteps().Count;
}
