namespace Vistrel;

/// A step whose children come again after the last one.
public interface ILoopingProgressionStep : IBranchingProgressionStep
{
    /// The first child that repeats; those before it come once.
    int RepeatFromIndex();
}
