namespace Vistrel;

/// A step whose children are completed in any order.
public interface IOpenEndedProgressionStep : IBranchingProgressionStep;
