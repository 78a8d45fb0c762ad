namespace Vistrel;

/// A step that works on something shared with the game: a handle, a screen, the screen stack.
public abstract class SequenceStepWithDependency<TSequenceStepDependency> : ISequenceStep
    where TSequenceStepDependency : class
{
    public TSequenceStepDependency? Dependency { get; set; }

    public abstract Task Run(CancellationToken token);
}
