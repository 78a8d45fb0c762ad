namespace Vistrel;

/// A path that also knows which children of its current step are completed. Steps and places that are none of these change nothing.
public interface IOpenEndedProgressionPath : IProgressionPath
{
    /// Whether all children of the current step are completed.
    bool StepsCompleted();

    bool StepCompleted(IProgressionStep step);
    bool StepCompleted(int index);

    /// Whether all siblings that the step waits for are completed.
    bool StepUnlocked(IProgressionStep step);
    bool StepUnlocked(int index);

    void CompleteStep(IProgressionStep step);
    void CompleteStep(int index);
    void ResetStep(IProgressionStep step);
}
