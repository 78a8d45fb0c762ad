namespace Vistrel;

/// A step whose children, of any kinds that derive from one, are set in its catalogue.
public abstract class InheritableProgressionScriptableObject<TChildStep> : BaseProgressionScriptableObject, IBranchingProgressionStep
    where TChildStep : class, IProgressionStep
{
    public IReadOnlyList<TChildStep>? Steps { get; set; }

    public virtual IReadOnlyList<IProgressionStep> ChildSteps() => Steps ?? [];

    public virtual int ChildCount() => ChildSteps().Count;
}
