namespace Vistrel;

/// A step inside another one, which begins without children.
public abstract class BaseBranchingProgressionStep<TChildStep> : IBranchingProgressionStep where TChildStep : class, IProgressionStep
{
    public List<TChildStep> Steps { get; init; } = [];

    public virtual IReadOnlyList<IProgressionStep> ChildSteps() => ChildStepsTyped();

    public virtual IReadOnlyList<TChildStep> ChildStepsTyped() => Steps;

    public virtual int ChildCount() => ChildSteps().Count;
}
