namespace Wendlow;

/// What the page of the locals leads to.
public enum CompletionState
{
    /// Somebody still needs help, or a repair.
    NotCompleted = 0,

    /// The ticket to the next city is there.
    Completed = 1,

    /// The journey goes on elsewhere.
    Revisit = 2,

    /// The ticket is there, and the player says where it leads.
    ChooseCity = 3,

    /// There is no city left to fly to.
    AllCompleted = 4,
}
