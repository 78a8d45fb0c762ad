namespace Wendlow;

/// How far the player has come with one step of a job.
public enum JobProgressBarItemState
{
    Inactive,

    /// The question that is asked now.
    Active,
    Answered,

    /// Lies before a checkpoint that was reached: it cannot be lost.
    Completed,
}
