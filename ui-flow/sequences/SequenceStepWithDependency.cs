namespace Vistrel;

/// A step that works on something shared with the game: a handle, a screen, the screen stack.
public abstract class SequenceStepWithDependency<TSequenceStepDependency> : ISequenceStep
    where TSequenceStepDependency : class
{
    public TSequenceStepDependency? Dependency { get; set; }

    /// For steps that cannot do without it.
    protected TSequenceStepDependency Required =>
        Dependency ?? throw new InvalidOperationException($"{GetType().Name} has no {typeof(TSequenceStepDependency).Name}.");

    public abstract Task Run(CancellationToken token);
}
