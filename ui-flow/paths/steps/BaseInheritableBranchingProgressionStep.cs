namespace Vistrel;

/// A step inside another one, whose children come with the data that it is read from.
public abstract class BaseInheritableBranchingProgressionStep<TChildStep> : IBranchingProgressionStep where TChildStep : class, IProgressionStep
{
    public IReadOnlyList<TChildStep>? Steps { get; init; }

    public virtual IReadOnlyList<IProgressionStep> ChildSteps() => Steps ?? [];

    public virtual int ChildCount() => ChildSteps().Count;
}
