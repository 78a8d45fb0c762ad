namespace Vistrel;

/// A step of a `ProgressionPath` whose children are completed in any order.
public interface IOpenEndedProgressionStep : IBranchingProgressionStep;
