namespace Vistrel;

/// A step of an `OpenEndedProgressionPath` whose children are completed in any order.
public interface IOpenEndedProgressionStep : IBranchingProgressionStep;
