namespace Vistrel;

/// A handle that steps and game code share: what one side puts into it, the other side finds.
public abstract class SequenceStepDependency;
