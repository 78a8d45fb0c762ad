namespace Vistrel;

/// A position in a tree of steps. It stores nothing itself: whoever wants it kept listens to it.
public interface IProgressionPath
{
    string PathAsString();

    /// The callback gets, after each change, the text from which the path can be made again.
    void RegisterOnPathUpdatedCallback(Action<string> callback);
    void UnregisterOnPathUpdatedCallback(Action<string> callback);

    /// The place of the step of that type among its siblings, −1 without one.
    int GetIndexOfStep<TStepType>();

    /// The place on that level, counted from the root; −1 below the current step.
    int GetIndexOfStep(int depth);

    /// Its place among the current step and its siblings, −1 for any other.
    int GetIndexOfStep(IProgressionStep step);

    /// How often the step of that type has come round again.
    int RepeatsOfStep<TStepType>();

    /// The step of that type on the way from the root to the current step.
    TStepType? GetStepInPath<TStepType>() where TStepType : class;

    /// The root until it has been unpacked.
    IProgressionStep? CurrentStep();

    /// In a loop that begins anew it goes on growing, past the number of siblings.
    int CurrentStepIndex();

    /// The steps that were entered, root first.
    IReadOnlyList<IProgressionStep> UnpackedSteps();

    /// The current step and its siblings.
    IReadOnlyList<IProgressionStep> PossiblePaths();

    /// True where there is nothing to choose from: before the root is entered, and in a loop that has begun anew. Still false on a level's last step.
    bool Completed();

    // The moves answer whether they led anywhere.

    /// Enters the current step.
    bool Unpack();

    /// Leaves the level for the step that holds it. The first level stays open.
    bool Close();
    bool Increment();
    bool Decrement();
}
