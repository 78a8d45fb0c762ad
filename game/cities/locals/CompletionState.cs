namespace Wendlow;

/// What the page of the locals leads to.
public enum CompletionState
{
    /// Somebody still needs help, or a repair.
    NotCompleted,

    /// The ticket to the next city is there.
    Completed,

    /// The journey goes on elsewhere.
    Revisit,

    /// There is no city left to fly to.
    AllCompleted = 4,
}
