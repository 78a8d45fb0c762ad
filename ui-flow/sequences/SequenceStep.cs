namespace Vistrel;

/// A step that needs nothing but itself.
public abstract class SequenceStep : ISequenceStep
{
    public abstract Task Run(CancellationToken token);
}
