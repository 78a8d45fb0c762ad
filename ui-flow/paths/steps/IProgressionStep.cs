namespace Vistrel;

/// Marks what a progression path can stand on.
public interface IProgressionStep;
