namespace Vistrel;

/// A base for steps that a catalogue holds. The cities of the game do without it.
public abstract class BaseProgressionScriptableObject : IProgressionStep
{
    public string Name { get; set; } = "";

    public override string ToString() => Name == "" ? GetType().Name : Name;
}

/// A step of a catalogue that is given its children while the game runs.
public abstract class BaseProgressionScriptableObject<TChildStep> : BaseProgressionScriptableObject, IBranchingProgressionStep
    where TChildStep : class, IProgressionStep
{
    IReadOnlyList<TChildStep>? _childSteps;

    public void SetChildSteps(IReadOnlyList<TChildStep>? childSteps) => _childSteps = childSteps;

    public virtual IReadOnlyList<IProgressionStep> ChildSteps() => _childSteps ?? [];

    public virtual int ChildCount() => ChildSteps().Count;
}
